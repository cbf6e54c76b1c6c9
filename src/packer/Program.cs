using Packer;

if (args is not [var content, var target] || !Directory.Exists(content))
{
    Console.Error.WriteLine("Packer CONTENT TARGET: makes the data of the game from the content folder, if something has changed");
    return 2;
}
GameFolders.Use();
new ContentPacker(content, target).Run();
return 0;
