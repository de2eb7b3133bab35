# The box in the playroom gives four puzzles. In the next room their menu opens by itself, and the locks spring.
#! --room Playroom
tap puzzleBox
wait 0.5
tap doorToKitchen
wait 1.5
print puzzle#4/lock
#> main/UICanvas/Menus/puzzleMenu/panel/games/puzzle/lock 602.00,952.00 active
wait 2
print puzzle#4/lock
#> main/UICanvas/Menus/puzzleMenu/panel/games/puzzle/lock 602.00,952.00 inactive
tap closePuzzles
wait 1
print puzzleMenu/panel Transform.scale
#> [0, 0, 0]
tap openPuzzles
wait 1
print puzzleMenu/panel Transform.scale
#> [1, 1, 1]

# A finger slides over a row of buttons, and they pop. With the last one the board is won.
tap puzzle#4
wait 4
press 0 pop
move 0 pop#4 0.3
release 0
print board/raised
#> PuzzlesScenery/game/popIt/table/board/pop/raised -3.00,5.20 active
press 0 pop#5
move 0 pop#8 0.3
release 0
press 0 pop#9
move 0 pop#12 0.3
release 0
wait 2
print prize/amount
#> PuzzlesScenery/puzzleFrame/prize/content/amount 960.00,350.00 active "12"
print prize/total
#> PuzzlesScenery/puzzleFrame/prize/content/canisterPlace/canister/total 2150.00,440.00 active "12"
wait 5

# The next board waits for the child. With the bomb a tap between four buttons pops all of them.
back
wait 4
tap openPuzzles
wait 1
tap puzzle#4
wait 4
print pop#15
#> PuzzlesScenery/game/popIt/table/board/pop 4.00,3.20 active
tap powerUp/use
wait 0.5
tap 1,4.2
print raised#11
#> PuzzlesScenery/game/popIt/table/board/pop/raised 4.00,3.20 active
tap closePuzzle
wait 4

# A ball changes over to the next tube.
tap openPuzzles
wait 1
tap puzzle
wait 4
print counter
#> PuzzlesScenery/puzzleFrame/remaining/counter 960.00,990.00 active "20"
tap tube
wait 0.5
tap tube#2
wait 1
print counter
#> PuzzlesScenery/puzzleFrame/remaining/counter 960.00,990.00 active "19"
print tube/fourth/ball
#> PuzzlesScenery/game/ballSort/tube/fourth/ball -1.88,5.56 active
tap closePuzzle
wait 4

# Birds of two colours fly to two of three branches.
tap openPuzzles
wait 1
tap puzzle#2
wait 6
print counter
#> PuzzlesScenery/puzzleFrame/remaining/counter 960.00,990.00 active "12"
print branch/bird#9
#> there is no branch/bird#9
tap closePuzzle
wait 4

# A bubble that was blown for long enough floats away, and counts. Another one is too small, and bursts.
tap openPuzzles
wait 1
tap puzzle#3
wait 4
tap powerUp/use
wait 1
press 0 meadow
wait 1
release 0
print counter
#> PuzzlesScenery/puzzleFrame/remaining/counter 960.00,990.00 active "4"
wait 1
press 0 -4,3
wait 0.2
release 0
wait 1
print counter
#> PuzzlesScenery/puzzleFrame/remaining/counter 960.00,990.00 active "4"
print bubble/doll#2
#> there is no bubble/doll#2

# The game never goes on in a puzzle.
pause
kill

#! --log
wait 2
tap playButton
wait 4
print doorToPlayroom
#> Kitchen/doorToPlayroom 7.50,5.08 active
