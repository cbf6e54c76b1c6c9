using System.Text.Json;

namespace Game;

/// <summary>What a script makes up as the computer's cruise fleet. The server keeps it with the names of these fields.</summary>
public class QXCruiseFleetPVEInfo
{
    private static readonly JsonSerializerOptions form = new() { IncludeFields = true, RespectNullableAnnotations = true };

    public List<QXCruiseFleetPVEUnitItemInfo> unitItems = [];
    public string? nameKey;
    public int faction;
    public int MFLevel;

    /// <summary>What can't be read is a client error and gives null.</summary>
    public static QXCruiseFleetPVEInfo? Load(Json data)
    {
        try
        {
            return JsonSerializer.Deserialize<QXCruiseFleetPVEInfo>($"{data}", form);
        }
        catch (JsonException error)
        {
            GameClient.SetRspDataParseError("QXCruiseFleetPVEInfo.Load:", data, error.Message, error.StackTrace);
            return null;
        }
    }

    public Json ToJSONObject() => Json.Parse(JsonSerializer.Serialize(this, form));
}
