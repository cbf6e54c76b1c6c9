namespace Orrery;

/// <summary>Finds which colliders meet, and answers queries about the space.</summary>
public static class Contacts
{
    internal static void Step() { }
}
