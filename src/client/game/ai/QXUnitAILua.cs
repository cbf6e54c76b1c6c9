/*
 * Hands a unit's life events and command steps over to a script object. LuaAwake must come first:
 * it loads the script, makes the object through the class's New and looks the handlers up once;
 * until then the calls to the script do nothing. After that OnStep and OnInit use the stored
 * handlers, while the other events are looked up by name when they happen. A command first asks
 * its handler, and the base class acts only when no answer comes.
 */
using KestLua;

namespace Game;

/// <summary>Lets an object of a script class steer the unit; what the script doesn't tell is done as usual.</summary>
public sealed class QXUnitAILua : QXUnitAI
{
    /// <summary>
    /// These are filled together by FindFunctions and not looked up again, so a function the script
    /// swaps in later under the same name isn't noticed. Null means that the script has no such
    /// handler.
    /// </summary>
    private LuaFunction? funcUpdate;
    private LuaFunction? funcOnInit;
    private LuaFunction? funcCmdUpdate_Hold;
    private LuaFunction? funcCmdUpdate_Stop;
    private LuaFunction? funcCmdUpdate_Move;
    private LuaFunction? funcCmdUpdate_MoveForward;
    private LuaFunction? funcCmdUpdate_Enter;
    private LuaFunction? funcCmdUpdate_QXMove;
    private LuaFunction? funcCmdUpdate_QXEnter;
    private LuaFunction? funcCmdUpdate_FreeAttack;
    private LuaFunction? funcCmdUpdate_QXCruiseEnter;

    /// <summary>The script's object; none when its class is missing.</summary>
    public LuaTable? tableObject { get; private set; }

    /// <summary>Makes the script's object, unless there is one already.</summary>
    public LuaTable? LuaAwake(string className)
    {
        // A second call changes nothing: it ignores className and runs neither Awake nor OnEnable
        // again.
        if (tableObject is not null) return tableObject;
        KestLuaClient.DoFile("QXUnitAI/" + className);
        // The class table and its New are needed only while the object is made, so both references
        // are released on return; the object itself is kept until OnDestroy.
        using var table = KestLuaClient.instance!.lua!.GetTable(className);
        if (table is null) return Missing("class", className);
        using var make = table.GetFunction("New");
        if (make is null) return Missing("New function", className);
        tableObject = make.With(table).Result<LuaTable>();
        // Awake runs before the lookup, so handlers that it puts into the object are found too.
        // OnEnable is called by hand because an enabling of the unit before this point met no
        // object and never reached the script.
        Call("Awake");
        FindFunctions();
        Call("OnEnable");
        return tableObject;
    }

    private static LuaTable? Missing(string what, string className)
    {
        // tableObject is still null here, so a later LuaAwake tries again.
        KestLog.Warning($"QXUnitAILua: {what} no found, class={className}");
        return null;
    }

    private void FindFunctions()
    {
        funcUpdate = Find("Update");
        // The script's names follow the C# method names through nameof: renaming a method here
        // renames the function that scripts must provide.
        funcOnInit = Find(nameof(OnInit));
        funcCmdUpdate_Hold = Find(nameof(CmdUpdate_Hold));
        funcCmdUpdate_Stop = Find(nameof(CmdUpdate_Stop));
        funcCmdUpdate_Move = Find(nameof(CmdUpdate_Move));
        funcCmdUpdate_MoveForward = Find(nameof(CmdUpdate_MoveForward));
        funcCmdUpdate_Enter = Find(nameof(CmdUpdate_Enter));
        funcCmdUpdate_QXMove = Find(nameof(CmdUpdate_QXMove));
        funcCmdUpdate_QXEnter = Find(nameof(CmdUpdate_QXEnter));
        funcCmdUpdate_FreeAttack = Find(nameof(CmdUpdate_FreeAttack));
        funcCmdUpdate_QXCruiseEnter = Find(nameof(CmdUpdate_QXCruiseEnter));
    }

    private LuaFunction? Find(string function) => tableObject?.GetFunction(function);
    private void Call(string function) => tableObject?.Begin(function).With(this).Run();
    /// <summary>
    /// The object goes in as the first argument, which a Lua function declared with a colon
    /// receives as self; this AI comes second.
    /// </summary>
    private void Call(LuaFunction? function) => function?.With(tableObject, this).Run();

    protected override void OnStart() => Call("Start");

    protected override void OnEnable()
    {
        base.OnEnable();
        Call(nameof(OnEnable));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Call(nameof(OnDisable));
    }

    protected override void OnDestroy()
    {
        // The script is told first, because the call goes through the table that is then disposed.
        Call(nameof(OnDestroy));
        tableObject?.Dispose();
    }

    protected override void OnStep()
    {
        base.OnStep();
        Call(funcUpdate);
    }

    /// <summary>An error must not reach who makes the unit: it would stay half-made, and a mission would send no more.</summary>
    protected override void OnInit()
    {
        // Only LuaException is held back; an exception of another type still reaches the caller.
        try
        {
            Call(funcOnInit);
        }
        catch (LuaException error)
        {
            KestLog.Error($"QXUnitAILua: OnInit of {unit.unitName}: {error.Message}");
        }
    }

    /// <summary>
    /// Only null falls through to the base class. A handler that answers false has answered: false
    /// is returned and the usual step is skipped. The handler gets neither cmd nor firstIn.
    /// </summary>
    public override bool CmdUpdate_Hold(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_Hold) ?? base.CmdUpdate_Hold(cmd, firstIn);
    public override bool CmdUpdate_Stop(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_Stop) ?? base.CmdUpdate_Stop(cmd, firstIn);
    public override bool CmdUpdate_Move(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_Move) ?? base.CmdUpdate_Move(cmd, firstIn);
    public override bool CmdUpdate_MoveForward(Cmd cmd, bool firstIn) =>
        Ask(funcCmdUpdate_MoveForward) ?? base.CmdUpdate_MoveForward(cmd, firstIn);
    public override bool CmdUpdate_Enter(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_Enter) ?? base.CmdUpdate_Enter(cmd, firstIn);
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_QXMove) ?? base.CmdUpdate_QXMove(cmd, firstIn);
    public override bool CmdUpdate_QXEnter(Cmd cmd, bool firstIn) => Ask(funcCmdUpdate_QXEnter) ?? base.CmdUpdate_QXEnter(cmd, firstIn);
    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) =>
        Ask(funcCmdUpdate_FreeAttack) ?? base.CmdUpdate_FreeAttack(cmd, firstIn);

    public override bool CmdUpdate_QXCruiseEnter(Cmd cmd, bool firstIn) =>
        Ask(funcCmdUpdate_QXCruiseEnter) ?? base.CmdUpdate_QXCruiseEnter(cmd, firstIn);

    /// <summary>The answer of the script's handler; null when it has none.</summary>
    private bool? Ask(LuaFunction? function) => function is { isAlive: true } ? function.With(tableObject, this).Result<bool>() : null;
}
