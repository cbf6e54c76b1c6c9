namespace Game;

/// <summary>One row.</summary>
public class MEWaves_Phalanx_1() : PhalanxFormation(1);
