using Packer;

if (args is not [var content, var target])
{
    Console.Error.WriteLine("Packer CONTENT TARGET: makes the data of the game from the content folder, if something changed");
    return 2;
}
return new ContentPacker(content, target).Run() ? 0 : 1;
