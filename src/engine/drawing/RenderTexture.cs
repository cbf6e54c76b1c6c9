namespace Orrery;

/// <summary>A picture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(name, width, height, null);
