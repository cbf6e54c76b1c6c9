/*
 * Builds rewards from the short keys that servers use: "c" for the kind, "n" for the name, "a" for
 * the amount and "q" for the quality. CreateFromJson runs Read inside Guarded, so bad input ends
 * as null and a log line instead of an exception. Parts go on to ReadPart, which has further keys
 * of its own.
 */
namespace Game;

/// <content>Reads the rewards that servers send.</content>
public static partial class RewardFactory
{
    private const string jsonFailure = "IReward.CreateFromJson Fail: ";

    public static IReward? CreateFromJson(Json json) => Guarded(jsonFailure, () => Read(json));

    private static IReward? Read(Json json)
    {
        var clazz = Enums.Parse<RewardClazz>(json.Text("c"));
        var quality = KestJSONObjectReader.ReadInt(json, "q");
        // -1 still passes; -2 or anything above ImmortalSet11 is refused, whatever the kind.
        if (quality is < -1 or > PartQuality.ImmortalSet11) return Refuse($"{jsonFailure}invalid quality: {json}");
        // A kind that parses but has no arm here, such as Inventory, gives null without a log
        // line.
        return clazz switch
        {
            RewardClazz.Account => new RewardAccount(json.Text("n"), json.Int("a"), quality),
            RewardClazz.Blueprint => new RewardBlueprint(json.Text("n"), json.Int("a"), quality),
            RewardClazz.PlayerItem => new RewardPlayerItem(json.Text("n"), json.Int("a")),
            RewardClazz.PlayerCollection => new RewardPlayerCollection(json.Text("n"), json.Int("a")),
            RewardClazz.TopUpPoint => new RewardTopUpPoint(json.Int("a")),
            RewardClazz.PlayerRenown => new RewardPlayerRenown(json.Text("n")),
            RewardClazz.PlayerPermission => new RewardPlayerPermission(json.Text("n")),
            RewardClazz.PlayerBaseExp => new RewardPlayerBaseExp(json.Int("a")),
            RewardClazz.PassPoint => new RewardPassPoint(json.Int("a")),
            RewardClazz.CustomUnit => new RewardCustomUnit(json.Text("n")),
            RewardClazz.Part => ReadPart(json, quality),
            _ => null,
        };
    }

    private static IReward? ReadPart(Json json, int quality)
    {
        // A missing mode is no failure: it is logged as a warning and the part is made as a
        // special one by its name.
        var mode = KestJSONObjectReader.ReadEnum(json, "pm", RewardPartMode._Error);
        if (mode == RewardPartMode._Error) KestLog.Warning($"{jsonFailure}pm(partMode) is invali and use special:{json}");
        var star = KestJSONObjectReader.ReadInt(json, "ps");
        return mode switch
        {
            RewardPartMode.Random or RewardPartMode.UserData =>
                new RewardPart().Init_Random(quality, json.Text("n"), KestJSONObjectReader.ReadInt(json, "pc", -1), star: star),
            RewardPartMode.Data when json["pd"] is { } data => new RewardPart().Init_Data(new InfoPartData(data)),
            RewardPartMode.Data => Refuse($"{jsonFailure}pm==Data but data missing: {json}"),
            RewardPartMode.Template => CreateTemplatePart(KestJSONObjectReader.ReadStr(json, "pt"), nameof(CreateFromJson)),
            _ => new RewardPart().Init_Special(json.Text("n"), star),
        };
    }
}
