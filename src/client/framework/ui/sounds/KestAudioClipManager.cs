namespace Game;

/// <summary>The sounds by short names. A file "Click_80" is one variant of the sound "Click", at 80 percent.</summary>
public sealed class KestAudioClipManager
{
    private readonly Dictionary<string, List<KestAudioClip>> clipDict = [];
    private readonly HashSet<string> updatedFolders = [];
    private readonly HashSet<string> builtInFolders = [];

    public static KestAudioClipManager CreateManager() => new();

    /// <summary>Adds the sounds of a folder, of updated bundles too.</summary>
    public void LoadFromResourceManager(string resPath)
    {
        if (updatedFolders.Add(resPath)) KestResourceManager.instance!.LoadAll_AudioClip(resPath, Add, exclusionSubdirAsset: true);
    }

    /// <summary>Adds the sounds of a folder that came with the game.</summary>
    public void LoadFromResource(string resPath)
    {
        if (!builtInFolders.Add(resPath)) return;
        foreach (var clip in Assets.LoadAll<AudioClip>(resPath)) Add(clip);
    }

    /// <summary>One of the variants of a sound, or none.</summary>
    public KestAudioClip GetClip(string name)
    {
        if (!clipDict.TryGetValue(name, out var variants)) return KestAudioClip.None;
        return variants is [var only] ? only : variants[LookRandom.Range(0, variants.Count)];
    }

    /// <summary>The sound with the name of a member of any enumeration.</summary>
    public KestAudioClip GetClip(Enum name) => GetClip(name.ToString());

    private void Add(AudioClip clip)
    {
        var words = clip.name.Split('_');
        var volume = words.Length > 1 ? Numbers.ReadFloat(words[1], fallback: 100) / 100 : 1;
        if (!clipDict.TryGetValue(words[0], out var variants)) clipDict[words[0]] = variants = [];
        variants.Add(new KestAudioClip(clip, volume));
    }
}
