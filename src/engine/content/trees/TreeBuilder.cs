namespace Orrery;

/// <summary>Makes objects of what a file says; mistakes are noted and the rest is made all the same.</summary>
internal sealed class TreeBuilder(TreeText text)
{
    private readonly List<(ObjectText text, SceneObject target)> made = [];
    private readonly List<(List<FieldText> fields, Component target)> settings = [];

    /// <summary>The root objects; they live in no scene yet.</summary>
    internal List<SceneObject> roots { get; } = [];

    internal List<Mistake> mistakes { get; } = [.. text.mistakes];

    internal List<SceneObject> Build()
    {
        foreach (var root in text.roots) roots.Add(MakeNew(root, root.name, null));
        // Values come last, since they may refer to any object of the file.
        foreach (var (line, target) in made) ObjectFields.Apply(this, line, target);
        foreach (var (fields, target) in settings) SetFields(fields, target, target.sceneObject);
        return roots;
    }

    internal void LogMistakes()
    {
        foreach (var mistake in mistakes) EngineLog.Error(mistake.ToString());
    }

    internal void Report(Place place, string message) => mistakes.Add(new Mistake(text.file, place, message));

    private SceneObject MakeNew(ObjectText line, string name, SceneObject? parent)
    {
        var use = line.fields.Find(field => field.name == "use");
        var template = use is null ? null : FindTemplate(use);
        var target = template == null ? SceneObject.NewTemplate(name) : SceneObject.CopyTemplate(template);
        target.name = name;
        if (parent is not null) target.SetParent(parent, keepWorld: false);
        Fill(line, target, template != null);
        return target;
    }

    private SceneObject? FindTemplate(FieldText use)
    {
        var path = (use.value as WordText)?.text ?? "";
        var found = Assets.Resolve(typeof(SceneObject), path) as SceneObject;
        if (found == null) Report(use.place, $"no template \"{path}\" (or it uses itself)");
        return found;
    }

    private void Fill(ObjectText line, SceneObject target, bool isCopy)
    {
        made.Add((line, target));
        AddComponents(line, target);
        foreach (var child in line.children)
        {
            if (!isCopy) MakeNew(child, child.name, target);
            else if (child.name.StartsWith('+')) MakeNew(child, child.name[1..], target);
            else if (target.Find(child.name) is { } existing) Fill(child, existing, isCopy: true);
            else Report(child.place, $"the template has no child \"{child.name}\"; a new child is written \"+{child.name}\"");
        }
    }

    /// <summary>A copy of a template has its components already; the first mention of a class means the first of them, and so on.</summary>
    private void AddComponents(ObjectText line, SceneObject target)
    {
        var there = target.components.ToList();
        foreach (var component in line.components)
        {
            if (ComponentClasses.Find(component.className) is not { } type)
            {
                Report(component.place, $"no component class \"{component.className}\"");
                continue;
            }
            var own = there.Find(type.IsInstanceOfType);
            if (own is null) own = target.AddSilently(type);
            else there.Remove(own);
            settings.Add((component.fields, own));
        }
    }

    internal void SetFields(List<FieldText> fields, object target, SceneObject? owner)
    {
        var values = new ValueReader(this, owner);
        var known = AuthoredMembers.Of(target.GetType());
        // A style counts first wherever it stands, so that the other fields can differ from it.
        var style = known.Find("style") is null ? fields.Find(field => field.name == "style") : null;
        if (style is not null && values.TryRead(style, out string name) && Theme.current?.TryApply(name, target) != true)
            Report(style.place, $"the theme has no style \"{name}\" for {target.GetType().Name}");
        foreach (var field in fields)
        {
            if (field == style) continue;
            if (known.Find(field.name) is not { } member)
                Report(field.place, $"{target.GetType().Name} has no field \"{field.name}\"; it has {string.Join(", ", known.names)}");
            else if (values.TryRead(member.type, field, out var value))
                Set(member, target, value, field);
        }
    }

    /// <summary>A property may read its value further, and refuse it.</summary>
    private void Set(AuthoredMember member, object target, object? value, FieldText field)
    {
        try
        {
            member.Set(target, value);
        }
        catch (Exception error)
        {
            Report(field.place, $"{field.name}: {error.Message}");
        }
    }
}
