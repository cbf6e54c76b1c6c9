// x
// y
// z
// z
// z
// z
// z
