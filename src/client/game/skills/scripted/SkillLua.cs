/*
 * Passes a skill's hooks on to functions of a script object, which the constructor makes from a
 * class in the Skill folder. The compiler fills in the function name from the calling member, so
 * renaming an override here also changes which script function runs. Frequent hooks use Cached,
 * which looks a function up once; a function replaced in the script later is not noticed there.
 */
using KestLua;

namespace Game;

/// <summary>A skill that calls the functions of a script's object after its own hooks of the same names.</summary>
public sealed class SkillLua : Skill
{
    private readonly ScriptObject script;

    public SkillLua(string clazz) => script = new ScriptObject(this, ScriptClass.CreateObject("Skill", clazz));

    public LuaTable? lua => script.table;

    protected override void OnNew() => script.Begin().Run();
    protected override void OnInit() => script.Begin().Run();
    protected override void OnFree() => script.Begin().Run();

    protected override void OnDelete()
    {
        // Using disposes the script object even when the script's OnDelete throws; after that its
        // table is null and further calls do nothing.
        using (script) script.Begin().Run();
    }

    protected override void OnStartCast()
    {
        base.OnStartCast();
        script.Cached().Run();
    }

    protected override void OnEndCast()
    {
        base.OnEndCast();
        script.Cached().Run();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        script.Cached().Run();
    }

    /// <summary>
    /// The script is asked only when the base agrees, and no answer counts as true, so only an
    /// explicit false from it stops the cast.
    /// </summary>
    protected override bool OnCasting() => base.OnCasting() && (script.Cached().Result<bool?>() ?? true);
    /// <summary>
    /// Either side can forbid: the script is asked only when the base does not, and having no such
    /// function forbids nothing.
    /// </summary>
    protected override bool OnForbid(float time) => base.OnForbid(time) || script.Cached().With(time).Result<bool>();
    protected override void OnBuffChange() => script.Cached().Run();

    public override bool OnCheckTarget(SkillTarget target) => script.Cached().With(target).Result<bool?>() ?? true;
    public override void OnBuffCancel(BuffCancelReason reason) => script.Cached().With(reason).Run();
    public override void Call(string method, object? data) => script.Cached().With(method, data).Run();
    public override object? Invoke(string method, object? data) => script.Cached().With(method, data).Result<object>();
}
