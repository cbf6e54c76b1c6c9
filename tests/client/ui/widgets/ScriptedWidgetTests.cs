/*
 * Checks that Lua scripts can attach functions to widgets and are called back when the player
 * acts. A first script sets the callbacks and opens a hint, a click on the switch triggers them,
 * and a second script reads back what they noted. The notes are kept in the global Lua table told,
 * because a local one would be out of the second script's reach.
 */
namespace ClientTests;

public class ScriptedWidgetTests
{
    [Fact]
    public void ScriptsListenToWidgets()
    {
        Bare.Begin();
        Bare.Show("""
            Page
                Switch use=GUI/Part/Switch
                Dot use=GUI/Part/ToDoTipsPoint
            """);
        var lua = new LuaState();
        lua.OpenClasses();
        lua.Start();
        // The toggle callback notes only changes that come from a click. The name of the selected
        // object goes into a named field, so table.concat leaves it out and repeated updates
        // merely overwrite it.
        lua.Load("""
            told = {}
            local switch = Orrery.SceneObject.FindActive("Switch")
            switch:Get(KestUI.KestSingleToggle).onValueChanged = function(_, isOn, why)
                if why == KestUI.KestSingleToggle.TriggerType.UIClick then told[#told + 1] = tostring(isOn) end
            end
            local listener = EventTriggerListener.Get(switch)
            listener.onDown = function()
                told[#told + 1] = #EventSystemLuaHelper.PointerRaycastAll() > 0 and "down" or "missed"
            end
            listener.onUpdateSelect = function(go) told.selected = go.name end
            Orrery.SceneObject.FindActive("Dot"):Get(ToDoTipsPoint):Show(function() return ToDoTipsType.New end)
            KestPopupHyperFixWidthLongWindow.ShowMsg("a hint", Vector2(100, 1600))
            """u8.ToArray(), "=test").Run();
        Assert.Equal((true, false), (KestPopupHyperFixWidthLongWindow.IsShown(), KestPopupHyperFixWidthWindow.IsShown()));
        Finger.Click("Switch");
        // The press is noted before the change of value. Joining a missing told.selected would
        // raise a Lua error, so this also proves that the update callback ran.
        var told = lua.Load("return table.concat(told, ' ') .. ' ' .. told.selected"u8.ToArray(), "=test").Result<string>();
        Assert.Equal("down true Switch", told);
        Assert.True(Finger.Sees("Dot/Point"));
    }
}
