namespace Game;

/// <summary>A fight of five against five.</summary>
public class DataP5v5Record(Json record) : DataPVPRecord(record);
