namespace Game;

/// <summary>Three rows.</summary>
public class MEWaves_Phalanx_3() : PhalanxFormation(3);
