# In a game that lists the MermaidManager people have tails: they float, and sit with them too.
#! --content tests/lagoon --room Lagoon
wait 1
print "anna/body/trunk/hip right/Leg Right"
#> Lagoon/sand/anna/body/trunk/hip right/Leg Right -2.69,2.60 inactive
print mimi/body/babyTail
#> Lagoon/sand/mimi/body/babyTail 1.50,1.82 active
press 0 mimi
move 0 2,6 0.4
wait 0.2
release 0
wait 0.5
print mimi
#> Lagoon/sand/ledge/mimi 2.00,4.93 active
wait 3
print mimi
#> Lagoon/sand/ledge/mimi 2.00,0.90 active
carry anna chair
print anna
#> Lagoon/chair/anna 5.00,3.30 active
