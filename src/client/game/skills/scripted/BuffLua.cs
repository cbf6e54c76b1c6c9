using KestLua;

namespace Game;

/// <summary>A buff whose hooks are the functions of the same names in a script's object.</summary>
public sealed partial class BuffLua : Buff
{
    private readonly ScriptObject script;

    public BuffLua(string clazz)
    {
        script = new ScriptObject(this, ScriptClass.CreateObject("Buff", clazz));
        if (script.table is not null) return;
        using var scriptClass = KestLuaClient.instance.Living()?.lua?.GetTable(clazz);
        if (scriptClass?.HasFunction("New") == true) KestLog.Error("BuffLua:tableObject == null, maybe lua name is wrong: " + clazz);
    }

    public override LuaTable? lua => script.table;

    /// <summary>The script's object of the skill that gave it.</summary>
    public LuaTable? srcSkillLua => (srcSkill as SkillLua)?.lua;

    protected override void OnNew() => script.Begin().Run();
    protected override void OnInit() => script.Begin().Run();
    protected override void OnStart() => script.Begin().Run();
    protected override void OnUpdate() => script.Cached().Run();
    protected override void OnRefresh() => script.Begin().Run();
    protected override void OnCancel(BuffCancelReason reason) => script.Begin().With(reason).Run();
    protected override void OnFree() => script.Begin().Run();

    protected override void OnDelete()
    {
        using (script) script.Begin().Run();
    }

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) => script.Cached().With(orignInfo, buffedInfo).Run();
    public override void OnCalcSkillAttackInfo(AttackInfo info) => script.Cached().With(info).Run();
    public override void OnCalcSkillMedicInfo(MedicInfo info) => script.Cached().With(info).Run();
    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd) =>
        script.Cached().With(weapon, sustained, startOrEnd).Run();
    public override void OnSkillCast(Skill skill) => script.Cached().With(skill).Run();
    public override void OnDie() => script.Begin().Run();
    public override void OnShieldDestroy() => script.Begin().Run();
    public override void OnShieldRecovery() => script.Begin().Run();
    public override void OnArmorDestroy(Armor armor, PartSub slot) => script.Begin().With(armor, slot).Run();
    public override bool OnDyingCheck() => script.Begin().Result<bool>();
    public override void Call(string method, object? data) => script.Cached().With(method, data).Run();
    public override object? Invoke(string method, object? data) => script.Cached().With(method, data).Result<object>();

    /// <summary>Ends a call with the arguments that all hooks of damage and healing have; its result is the amount to apply.</summary>
    private static void Change<T>(LuaCall call, bool isCrit, int amount, ref int amountToApply, T source) =>
        amountToApply = call.With(isCrit, amount, amountToApply, source).Result<int?>() ?? amountToApply;
}
