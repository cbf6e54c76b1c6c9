namespace Game;

/// <summary>Free values of a record.</summary>
public class Param : KestXmlParam;
