/*
 * Packs from three arguments and exits with 0 when done or unchanged, 1 when files or data fail, 2
 * on wrong usage.
 */
using Packer;

if (args is not [var content, var keys, var target] || !Directory.Exists(content))
{
    Console.Error.WriteLine("Packer CONTENT KEYS TARGET: packs the content if it has changed, with the keys in KEYS, made there at first");
    return 2;
}
try
{
    // Comes first, as ContentPacker reads the keys through DeploymentKeys.
    DeploymentKeys.Use(keys);
    new ContentPacker(content, target).Run();
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
{
    Console.Error.WriteLine($"The content can't be packed: {error.Message}");
    return 1;
}
return 0;
