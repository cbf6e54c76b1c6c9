using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;

namespace Server;

/// <summary>Gives out the index and the bundles as the packer has last written them, and nothing else of its folder.</summary>
public sealed class ResourceService(string packagedFolder)
{
    public const string path = "urdata";

    private const string platform = "Android";

    private static readonly string platformPath = $"{path}/{platform.ToLowerInvariant()}";

    private readonly string folder = Path.Combine(packagedFolder, platform, KestURConfig.updatableResourceDirName);

    private string indexPath => Path.Combine(folder, KestURConfig.updatableResourceIndexFileName);

    /// <summary>Whether a game with content of this time has nothing to fetch; one that names no time gets no content here.</summary>
    public bool IsCurrent(string time) =>
        time == "" || !File.Exists(indexPath) || string.CompareOrdinal(time, IndexEntry.TimeIn(indexPath)) >= 0;

    public void AddTo(WebVerbs web) => web.Map(platformPath, Serve);

    private Task Serve(HttpContext context)
    {
        context.Request.Path.StartsWithSegments($"/{platformPath}", out var name);
        if (Find(name.Value ?? "") is not { Exists: true } file) return WebVerbs.NotFound(context);
        context.Response.ContentLength = file.Length;
        return context.Response.SendFileAsync(file);
    }

    /// <summary>The provider finds nothing outside its folder, whatever the name.</summary>
    private IFileInfo? Find(string name)
    {
        if (!Directory.Exists(folder)) return null;
        using var files = new PhysicalFileProvider(folder);
        return files.GetFileInfo(name);
    }
}
