namespace KestFramework;

/// <summary>The registry by which the framework's managers find each other.</summary>
public static class KestFacade
{
}
