/*
 * Ties a bullet to a Lua object. LuaAwake has to come first: it creates the object and looks up
 * its functions; OnNew and OnInit then hand over the model and the shot, and steps and contacts go
 * to the hooks, where a missing one is skipped. Free ends a shot and gives the bullet back to
 * BulletManager, while OnDestroy disposes of the Lua object.
 */
using System.Runtime.CompilerServices;
using KestLua;

namespace Game;

/// <summary>A shot that an object of a script class flies and lets strike; it hears of the shot's life and contacts.</summary>
public sealed class BulletLua : Component, IBullet
{
    /// <summary>Scripts get each contact in this one box, so it is good only until the next.</summary>
    private readonly ValueType boxedContact = default(Contact);

    private LuaFunction? funcUpdate, funcOnInit, funcOnFree, funcEnter, funcExit, funcStay;
    private AttackInfo? ownAttack;

    public LuaTable? lua { get; private set; }
    public Model model { get; private set; } = null!;
    public int sceneCounter { get; set; }
    /// <summary>
    /// Starts as false, so a bullet that never had an OnInit can be freed too.
    /// </summary>
    public bool isFree { get; private set; }

    /// <summary>False when the scripts have no such class, or the class no function "New".</summary>
    public bool LuaAwake(string clazz)
    {
        lua = ScriptClass.CreateObject("Bullet", clazz);
        if (lua is null)
        {
            // Without an object, a class that has "New" still counts as found: the result is true,
            // but lua and the hooks stay null.
            using var table = KestLuaClient.instance!.lua!.GetTable(clazz);
            return table is not null && table.HasFunction("New");
        }
        // Looked up once here, not by name in each step or contact.
        funcUpdate = lua.GetFunction("Update");
        funcOnInit = lua.GetFunction("OnInit");
        funcOnFree = lua.GetFunction("OnFree");
        funcEnter = lua.GetFunction("OnCollisionEnter2D");
        funcExit = lua.GetFunction("OnCollisionExit2D");
        funcStay = lua.GetFunction("OnCollisionStay2D");
        return true;
    }

    public void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        this.model = model;
        lua?.Begin("OnNew").With(this, model, infoBullet, faction).Run();
    }

    public void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        // Set before the script runs, so a Free called from its OnInit isn't undone.
        isFree = false;
        funcOnInit?.With(lua, position, direction).With(fromUnit, playerId, attackInfo.KeptIn(ref ownAttack)).Run();
    }

    public void OnFree() => funcOnFree?.With(lua).Run();

    public void Free()
    {
        if (isFree) return;
        // Set before OnFree, so a script that calls Free from there returns at once and the bullet
        // isn't given back twice.
        isFree = true;
        Guarded.Run("BulletLua.OnFree", this, static bullet => bullet.OnFree());
        model.Free();
        BulletManager.Free(this);
    }

    protected override void OnStep()
    {
        if (!KestGlobal.pause) funcUpdate?.With(lua).Run();
    }

    protected override void OnContactBegin(Contact contact) => Tell(funcEnter, contact);
    protected override void OnContactStay(Contact contact) => Tell(funcStay, contact);
    protected override void OnContactEnd(Contact contact) => Tell(funcExit, contact);

    private void Tell(LuaFunction? hook, Contact contact)
    {
        // Overwrites the content of the existing box, which spares an allocation for each contact.
        Unsafe.Unbox<Contact>(boxedContact) = contact;
        hook?.With(lua, boxedContact).Run();
    }

    protected override void OnDestroy()
    {
        // The script's OnDestroy still needs the table, so it runs before the table is disposed
        // of.
        lua?.Begin("OnDestroy").Run();
        lua?.Dispose();
        lua = null;
    }
}
