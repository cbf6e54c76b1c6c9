namespace Game;

/// <summary>Four rows, each with a ship in the middle.</summary>
public class MEWaves_Phalanx_4() : PhalanxFormation(4, centred: false);
