/*
 * Binds the C functions of LuaJIT through which the rest of the host code drives scripts.
 * Arguments and results travel over the stack of the state L, where places count from 1 at the
 * bottom and from -1 at the top. The signatures don't show what a function pushes or pops, so each
 * caller must keep the stack balanced itself. Apart from Open, which throws, failures come back as
 * plain return values that the caller has to test.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace KestLua;

/// <summary>The functions of the script machine's library, named as there; none used here can raise an error over its caller.</summary>
/// <remarks>Those that allocate may run collectors of ours, so only the others may skip the runtime's transition.</remarks>
internal static unsafe partial class Lua
{
    /// <summary>
    /// These indexes lie far outside the stack and reach the registry, the globals and a C
    /// function's upvalues wherever a place is expected.
    /// </summary>
    internal const int Registry = -10000;
    internal const int Globals = -10002;
    /// <summary>
    /// Upvalue n lies at Globals - n, so the first is -10003; HostFunction keeps its id there.
    /// </summary>
    internal const int FirstUpvalue = Globals - 1;

    /// <summary>
    /// The values are those that lua_type returns. None and Nil are the lowest, which lets callers
    /// test for missing or nil with one comparison to Nil.
    /// </summary>
    internal const int None = -1, Nil = 0, Boolean = 1, LightUserdata = 2, Number = 3, String = 4, Table = 5, Function = 6, Userdata = 7;

    private const string library = "libluajit-5.1.so.2";
    private const int openNow = 0x002, openGlobal = 0x100;

    /// <summary>Opens the library so that the modules loaded later find its functions.</summary>
    internal static void Open()
    {
        // A zero handle means failure. The handle isn't kept, so nothing here unloads the library
        // again.
        if (OpenLibrary(library, openNow | openGlobal) != 0) return;
        throw new DllNotFoundException($"{library} is missing: install the package libluajit-5.1-2");
    }

    /// <summary>
    /// A negative index names the new top: a count of 1 gives -2, so the second value from the top
    /// becomes the last.
    /// </summary>
    internal static void Pop(nint L, int count) => SetTop(L, -count - 1);

    [LibraryImport("libc.so.6", EntryPoint = "dlopen", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenLibrary(string path, int flags);

    [LibraryImport(library, EntryPoint = "luaL_newstate")]
    internal static partial nint NewState();

    [LibraryImport(library, EntryPoint = "luaL_openlibs")]
    internal static partial void OpenLibs(nint L);

    [LibraryImport(library, EntryPoint = "lua_close")]
    internal static partial void Close(nint L);

    /// <summary>
    /// Returns 0 and pushes the compiled chunk, or returns an error code and pushes the message.
    /// The name must end in a zero byte; the code has its length instead.
    /// </summary>
    [LibraryImport(library, EntryPoint = "luaL_loadbuffer")]
    internal static partial int Load(nint L, byte* code, nuint length, byte* name);

    /// <summary>
    /// Takes the function and its arguments off the stack. A result other than 0 means that one
    /// error value lies there in place of the results.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_pcall")]
    internal static partial int ProtectedCall(nint L, int arguments, int results, int handler);

    [LibraryImport(library, EntryPoint = "lua_gc")]
    internal static partial int Collect(nint L, int what, int data);

    /// <summary>
    /// Pops the top value and stores it in the table under a free integer key, which it returns.
    /// </summary>
    [LibraryImport(library, EntryPoint = "luaL_ref")]
    internal static partial int Refer(nint L, int table);

    /// <summary>
    /// The key may be given out again by a later Refer, so a reference must not be used or
    /// forgotten again after this.
    /// </summary>
    [LibraryImport(library, EntryPoint = "luaL_unref")]
    internal static partial void Forget(nint L, int table, int reference);

    [LibraryImport(library, EntryPoint = "lua_createtable")]
    internal static partial void NewTable(nint L, int items, int fields);

    /// <summary>
    /// The block isn't cleared and belongs to Lua's collector, so the pointer holds only while
    /// scripts or the stack still reach the userdata.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_newuserdata")]
    internal static partial void* NewUserdata(nint L, nuint size);

    /// <summary>
    /// Pops the upvalues into the closure, which it pushes.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_pushcclosure")]
    internal static partial void PushClosure(nint L, nint function, int upvalues);

    [LibraryImport(library, EntryPoint = "lua_pushlstring")]
    internal static partial void PushBytes(nint L, byte* bytes, nuint length);

    /// <summary>Turns a number on the stack into its text; zero when it is neither.</summary>
    [LibraryImport(library, EntryPoint = "lua_tolstring")]
    internal static partial byte* ToBytes(nint L, int index, out nuint length);

    /// <summary>
    /// Pops the value and the key below it. The table's index counts before that, so a table right
    /// under both is at -3.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_rawset")]
    internal static partial void RawSet(nint L, int table);

    [LibraryImport(library, EntryPoint = "lua_rawseti")]
    internal static partial void RawSetItem(nint L, int table, int key);

    [LibraryImport(library, EntryPoint = "lua_rawget"), SuppressGCTransition]
    internal static partial void RawGet(nint L, int table);

    /// <summary>
    /// Pushes nil when the key is absent, so there is always one value to pop.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_rawgeti"), SuppressGCTransition]
    internal static partial void RawGetItem(nint L, int table, int key);

    /// <summary>
    /// Pops a key and pushes the next key and value, or returns 0 and pushes nothing at the end. A
    /// nil key starts the walk.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_next"), SuppressGCTransition]
    internal static partial int Next(nint L, int table);

    /// <summary>
    /// For userdata this is the size of its block, which HostObjects checks before it reads a
    /// token.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_objlen"), SuppressGCTransition]
    internal static partial nuint Length(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_checkstack"), SuppressGCTransition]
    internal static partial int CheckStack(nint L, int slots);

    [LibraryImport(library, EntryPoint = "lua_gettop"), SuppressGCTransition]
    internal static partial int Top(nint L);

    [LibraryImport(library, EntryPoint = "lua_settop"), SuppressGCTransition]
    internal static partial void SetTop(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_pushvalue"), SuppressGCTransition]
    internal static partial void PushCopy(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_remove"), SuppressGCTransition]
    internal static partial void Remove(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_insert"), SuppressGCTransition]
    internal static partial void Insert(nint L, int index);

    /// <summary>
    /// Gives None for a place above the top.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_type"), SuppressGCTransition]
    internal static partial int Type(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_tonumber"), SuppressGCTransition]
    internal static partial double ToNumber(nint L, int index);

    /// <summary>
    /// Only nil, false and a missing value give 0; the number 0 and an empty text count as true.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_toboolean"), SuppressGCTransition]
    internal static partial int ToBoolean(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_touserdata"), SuppressGCTransition]
    internal static partial void* ToUserdata(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_topointer"), SuppressGCTransition]
    internal static partial nint ToPointer(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_pushnil"), SuppressGCTransition]
    internal static partial void PushNil(nint L);

    [LibraryImport(library, EntryPoint = "lua_pushnumber"), SuppressGCTransition]
    internal static partial void PushNumber(nint L, double value);

    [LibraryImport(library, EntryPoint = "lua_pushboolean"), SuppressGCTransition]
    internal static partial void PushBoolean(nint L, int value);

    [LibraryImport(library, EntryPoint = "lua_pushlightuserdata"), SuppressGCTransition]
    internal static partial void PushMark(nint L, nint value);

    /// <summary>
    /// Returns 0 and pushes nothing when there is no metatable, so pop only after another result.
    /// </summary>
    [LibraryImport(library, EntryPoint = "lua_getmetatable"), SuppressGCTransition]
    internal static partial int GetMetatable(nint L, int index);

    [LibraryImport(library, EntryPoint = "lua_setmetatable"), SuppressGCTransition]
    internal static partial int SetMetatable(nint L, int index);
}
