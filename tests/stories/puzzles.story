# The box in the playroom gives puzzles. In the next room their menu opens by itself, and their locks spring.
#! --room Playroom
tap puzzleBox
wait 0.5
print puzzle/lock
#> main/UICanvas/Menus/puzzleMenu/panel/games/puzzle/lock 26.00,982.00 active
tap doorToKitchen
wait 4
print puzzle/lock
#> main/UICanvas/Menus/puzzleMenu/panel/games/puzzle/lock 152.00,952.00 inactive
wait 2
print puzzle/lock
#> main/UICanvas/Menus/puzzleMenu/panel/games/puzzle/lock 152.00,952.00 inactive
tap closePuzzles
wait 1
print puzzleMenu/panel Transform.scale
#> [0, 0, 0]
tap openPuzzles
wait 1
print puzzleMenu/panel Transform.scale
#> [1, 1, 1]

# A finger slides over a row of buttons, and they pop. With the last one the board is won.
tap puzzle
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
print prize/total
#> PuzzlesScenery/puzzleFrame/prize/content/canisterPlace/canister/total 2150.00,440.00 inactive ""
wait 7
print board/pop#15
#> PuzzlesScenery/game/popIt/table/board/pop 4.00,3.20 active

# The next board waits for the child. With the bomb a tap between four buttons pops all of them.
tap closePuzzle
wait 4
tap openPuzzles
wait 1
tap puzzle
wait 4
print board/pop#15
#> PuzzlesScenery/game/popIt/table/board/pop 4.00,3.20 active
tap powerUp/use
wait 0.5
tap 1,4.2
print board/raised#11
#> PuzzlesScenery/game/popIt/table/board/pop/raised 4.00,3.20 active
print board/raised#12
#> PuzzlesScenery/game/popIt/table/board/pop/raised -2.00,3.20 active

# The game never goes on in a puzzle.
pause
kill

#! --log
wait 2
tap playButton
wait 4
print doorToPlayroom
#> Kitchen/doorToPlayroom 7.50,5.08 active
