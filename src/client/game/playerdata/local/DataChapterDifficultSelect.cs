using System.Text.Json;

namespace Game;

/// <summary>The difficulty at which the player last went into each chapter; it is kept on the device.</summary>
public class DataChapterDifficultSelect
{
    private const string saveName = "ChapterDifficult";
    private const string postfix = "j";

    private static readonly JsonSerializerOptions form = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        RespectNullableAnnotations = true
    };

    /// <summary>From the first chapter on.</summary>
    public List<int> chapterDifficultList = [];

    /// <summary>What is saved in the current slot; where there is nothing that can be read, an empty one is saved.</summary>
    public static DataChapterDifficultSelect Load()
    {
        if (KestSavingFile.Exists(saveName, postfix) && Read(KestSavingFile.Load(saveName, postfix)) is { } saved) return saved;
        var fresh = new DataChapterDifficultSelect();
        fresh.Save();
        return fresh;
    }

    public void Init() => chapterDifficultList = [];
    public void Save() => KestSavingFile.Save(saveName, postfix, JsonSerializer.Serialize(this, form));

    /// <summary>0, the normal one, where none was chosen.</summary>
    public int GetDifficult(int chapterId) => chapterDifficultList.ElementAtOrDefault(chapterId - 1);

    public void SetDifficult(int chapterId, int difficult)
    {
        if (chapterId < 1) return;
        while (chapterDifficultList.Count < chapterId) chapterDifficultList.Add(0);
        chapterDifficultList[chapterId - 1] = difficult;
        Save();
    }

    // A damaged file must not keep the player from signing in.
    private static DataChapterDifficultSelect? Read(string? text)
    {
        try
        {
            return text is null ? null : JsonSerializer.Deserialize<DataChapterDifficultSelect>(text, form);
        }
        catch (JsonException error)
        {
            KestLog.Error($"{saveName} can't be read and begins anew: {error.Message}");
            return null;
        }
    }
}
