namespace Game;

/// <summary>The fields by which a request tells which program sends it.</summary>
internal static class ClientIdentity
{
    public static void AddApplication(Json body)
    {
        body.Add("platform", QXConst.platform);
    }
}
