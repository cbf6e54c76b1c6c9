/*
 * Turns a text of words into one material. Read only splits the text, so it can run on any thread;
 * Make looks up the shader, creates the material and hands each word to Set, in the order of the
 * file. Set and its helper SetProperty answer false for a word that has no effect, which Make logs
 * as an error. A wrong word therefore costs only itself, and the material is still given.
 */
using System.Globalization;
using System.Text;

namespace Orrery;

/// <summary>
/// Materials: words such as "shader=SpaceFx/Fx additive texture=Fx/Glow color=#FFF _Glow=1.5"; lines with "#" are comments.
/// </summary>
internal sealed class MaterialKind : ContentKind
{
    protected override string[] extensions => [".material"];
    internal override Type[] gives => [typeof(Material)];

    /// <summary>
    /// Only "#" as the very first character of a line makes it a comment. A word is cut at its
    /// first "=" alone: "color=#FFF" becomes ["color", "#FFF"], while "additive" stays an array of
    /// one.
    /// </summary>
    internal override object Read(ContentFile file) =>
        Encoding.UTF8.GetString(file.ReadBytes()).Split('\n').Where(line => !line.StartsWith('#'))
        .SelectMany(line => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).Select(word => word.Split('=', 2)).ToArray();

    internal override IReadOnlyList<EngineObject> Make(ContentFile file, object read)
    {
        var words = (string[][])read;
        // The shader is settled before any other word, wherever it stands, because Set asks the
        // material which properties it has. Without a shader word the sprite shader is used; an
        // unknown name is logged and falls back to it too.
        var shader = words.FirstOrDefault(word => word is ["shader", _]) is [_, var name] ? Shader.Find(name) : Shader.sprite;
        if (shader is null) EngineLog.Error($"{file.path}: there is no such shader");
        var material = new Material(shader ?? Shader.sprite, file.assetName);
        foreach (var word in words)
            if (!Set(material, word))
                EngineLog.Error($"{file.path}: \"{string.Join('=', word)}\" says nothing that {material.shader.name} knows");
        return [material];
    }

    private static bool Set(Material material, string[] word)
    {
        switch (word)
        {
            // Make has already used this word, so it only counts as understood.
            case ["shader", _]:
                return true;
            case ["additive"]:
                return material.isAdditive = true;
            case ["texture", var path]:
                material.texture = Assets.Load<Texture>(path);
                return material.texture != null;
            // A colour that can't be parsed falls through to the property case, and so to false
            // unless the shader has a property called "color".
            case ["color", var text] when Color.TryParse(text, out var color):
                material.color = color;
                return true;
            case [var property, var text] when material.Has(property):
                return SetProperty(material, property, text);
            default:
                return false;
        }
    }

    private static bool SetProperty(Material material, string property, string text)
    {
        // The order decides what a text means: "#" with a valid colour, then numbers, and only
        // then the path of a texture.
        if (text.StartsWith('#') && Color.TryParse(text, out var color)) material.SetColor(property, color);
        else if (Numbers(text) is { } numbers) material.SetVector(property, numbers);
        else if (Assets.Load<Texture>(text) is var texture && texture != null) material.SetTexture(property, texture);
        else return false;
        return true;
    }

    /// <summary>
    /// Gives one to four numbers with zeros for the rest, so "1.5" becomes (1.5, 0, 0, 0). A fifth
    /// part or anything that isn't a number gives null; testing i first keeps the index inside the
    /// array.
    /// </summary>
    private static Vector4? Numbers(string text)
    {
        var all = new float[4];
        var parts = text.Split(',');
        for (var i = 0; i < parts.Length; i++)
            if (i > 3 || !float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out all[i])) return null;
        return new Vector4(all[0], all[1], all[2], all[3]);
    }
}
