#pragma once

// What designers wire to somebody who travels leads nowhere in a room that is saved without her, and so does
// a reference to a thing that was carried off. Content still knows who was meant: once she is back, whatever
// way she came, the wire leads to her again.
namespace LostWires {
void Mend();  // in the room that is played, after somebody has come
}  // namespace LostWires
