namespace Server;

/// <summary>Tells whoever runs the server what has failed.</summary>
public static class Complaint
{
    public static void Tell(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // Its output may go into a file on a full disk, and players don't need it.
        }
    }
}
