// A sprite that can fade and glow by its material.
// factors: _Alpha=1 _Glow=1
