# A scanner for bags in the store.
#! --room Store

look scanner
# Without a bag the buttons move nothing.
tap trayRight
wait 1.1
print tray
#> Store/scanner/tray 84.75,4.80 active
carry travelBag scannerTray
tap trayRight
wait 1.1
print tray
#> Store/scanner/tray 86.90,4.80 active
tap scanButton
wait 0.5
print verdict SpriteRenderer.sprite
#> scan_scissors
# There is no way forward, and it howls until the tray goes back.
tap trayRight
wait 0.8
print tray
#> Store/scanner/tray 86.90,4.80 active
print scanLight SpriteRenderer.sprite
#> scan_light_on
pause
resume
wait 1
print scanLight SpriteRenderer.sprite
#> scan_light_off
tap trayLeft
wait 1.1
print verdict SpriteRenderer.sprite
#> scan_waits
heard
#> jingle, promenade, hum, click, land_soft, land_soft, click, motor, puff, ding, beep, siren, click, motor
# Without the scissors it may go on.
tap travelBag
wait 0.5
press 0 84.7,6.25
move 0 83,1.2 0.5
release 0
wait 1
print scissors
#> Store/floor/scissors 83.05,1.06 active
tap travelBag
wait 0.3
tap trayRight
wait 1.1
tap scanButton
print verdict SpriteRenderer.sprite
#> scan_good
tap trayRight
wait 1.1
print travelBag
#> Store/scanner/tray/scannerTray/travelBag 89.05,5.81 active
tap trayLeft
wait 1.1
print tray
#> Store/scanner/tray 86.90,4.80 active
# Taken off, the tray is back at once.
carry travelBag 83,1.5
print tray
#> Store/scanner/tray 84.75,4.80 active
# Called away while the tray moves, the child finds the bag inside.
carry travelBag scannerTray
tap trayRight
wait 0.3
quit

#! --room Store
wait 1
print tray
#> Store/scanner/tray 86.90,4.80 active
look scanner
tap scanButton
wait 0.3
print verdict SpriteRenderer.sprite
#> scan_good
