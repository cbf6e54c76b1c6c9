/*
 * Holds one pilot's stored fields, reads them from and writes them to JSON records, and derives
 * his effect values, texts and score share from them. The derived members keep nothing: each
 * access looks up the tables by name, level, star and quality again. A pilot made without a record
 * has id 0 until DataGenericUnitEx.AddInList numbers him.
 */
namespace Game;

/// <summary>A pilot in the service of a generic unit.</summary>
public class DataDriver
{
    public int id;
    public string name = "";
    public int level;
    public int quality;
    public int star;

    public DataDriver() { }

    public DataDriver(Json record)
    {
        id = record.Int("id");
        name = record.Text(DriverField.name);
        quality = record.Int(DriverField.quality);
        level = record.Int(DriverField.level);
        star = record.Int(DriverField.stars);
    }

    public Json ToJsonObject() => AddFields(new Json());

    /// <summary>The form of requests, which names his unit first.</summary>
    public Json ToJsonObject(int unitId) => AddFields(new Json { { ownerField, unitId } });

    /// <summary>
    /// The key under which the unit's id is written; a subclass can override it to change that key
    /// alone.
    /// </summary>
    protected virtual string ownerField => "unitId";

    public Json ToJsonObject_IdOnly() => new() { { "id", id } };

    private Json AddFields(Json record)
    {
        record.Add("id", id);
        record.Add(DriverField.name, name);
        record.Add(DriverField.quality, quality);
        record.Add(DriverField.level, level);
        record.Add(DriverField.stars, star);
        return record;
    }

    /// <summary>Whether the server's record says the same, apart from the id.</summary>
    public bool CheckData(Json record) =>
        name == record.Text(DriverField.name) && quality == record.Int(DriverField.quality)
            && level == record.Int(DriverField.level) && star == record.Int(DriverField.stars);

    public InfoDriver info => InfoDriver.Get(name);
    public float value => Grown(info.valueBase, info.valueLevelAdd);
    public float value2 => Grown(info.valueBase2, info.valueLevelAdd2);
    public int valueInt => Numbers.Truncate(value);

    /// <summary>What the pilot adds to the score of his unit.</summary>
    public float scoreAddPercent => Grown(ConfigGenericUnit._.ScoreDriverAddPercent, ConfigGenericUnit._.ScoreDriverLevelAddPercent);

    /// <summary>
    /// The second effect gets a line of its own only if charType2 is above 0.
    /// </summary>
    public string desc =>
        info.charType2 > 0 ? $"{Describe(info.charType, value)}\n{Describe(info.charType2, value2)}" : Describe(info.charType, value);

    /// <summary>
    /// Level 1 with star 0 gives 0 steps, so the basic value is only multiplied by the factor for
    /// the quality. Level 3 with star 2 gives 2 steps plus twice StarUpAddFactor. The quality is an
    /// index and must lie within ValueFactor.
    /// </summary>
    private float Grown(float basic, float levelAdd)
    {
        var steps = ConfigPartGrowth._.StarUpAddFactor * star + (level - 1);
        return (basic + steps * levelAdd) * ConfigDriver._.ValueFactor[quality];
    }

    private static string Describe(CharType type, float value) =>
        KestLocalization.FormatCore("Char", $"{type}", CharTypeValueHelper.Format(type, value));
}
