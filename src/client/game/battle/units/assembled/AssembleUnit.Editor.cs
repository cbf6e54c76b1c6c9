/*
 * Switches the look of units in the editors. UnitHideFlag_Show and UnitHideFlag_Hide mirror each
 * other and act only on units built with Hide, with _unitHideFlag_shown making repeated calls
 * harmless. EditMode_ShowLayer picks between shield and weapons.
 */
namespace Game;

/// <content>Its look in the editors, which show and hide units that were built hidden.</content>
public abstract partial class AssembleUnit
{
    public void UnitHideFlag_Show(bool showShieldAnim)
    {
        // A unit on show is already visible, so only its shield is switched on, and the next line
        // returns.
        if (unitHideFlag == UnitHideFlag.ShowButNoBattle && shield != null) shield.EditMode_Show(true);
        if (unitHideFlag != UnitHideFlag.Hide || _unitHideFlag_shown) return;
        _unitHideFlag_shown = true;
        PutOn(layer: 0);
        model!.EnableEffect(true);
        if (shield != null) shield.EditMode_Show(showShieldAnim);
        mainFrame!.flameCtrl.EditMode_Show();
    }

    public void UnitHideFlag_Hide()
    {
        if (unitHideFlag != UnitHideFlag.Hide || !_unitHideFlag_shown) return;
        _unitHideFlag_shown = false;
        PutOn(LayerManager.HIDDEN_LAYER);
        foreach (var slot in sceneObject.GetAllInChildren<Slot>(inactive: true)) slot.HideRange(false);
        model!.EnableEffect(false);
        mainFrame!.flameCtrl.EditMode_Hide();
        if (shield != null) shield.EditMode_Hide();
        // Undoes a hidden weapon layer, so the weapons are there at the next show.
        ShowWeapons(true);
    }

    /// <summary>Shows the shield or the weapons, as the player works on either.</summary>
    public void EditMode_ShowLayer(SlotLayer layer)
    {
        // None stands for both, so it shows the shield and the weapons.
        if (layer is SlotLayer.Defence or SlotLayer.None) shield.Living()?.EditMode_Active(true, false);
        else shield.Living()?.EditMode_Deactive(true);
        ShowWeapons(layer is SlotLayer.Weapon or SlotLayer.None);
    }

    private void PutOn(int layer)
    {
        // Weapons get the layer one by one, besides the root part's object.
        LayerManager.SetLayer(rootPart!.sceneObject, layer);
        foreach (var part in allParts)
            if (part.partType == PartType.Weapon) LayerManager.SetLayer(part.sceneObject, layer);
    }

    private void ShowWeapons(bool show)
    {
        // Switches only the renderer, so the parts stay active.
        foreach (var part in allParts)
            if (part.partType == PartType.Weapon && part.sceneObject.Get<Renderer>() is { } renderer) renderer.enabled = show;
    }
}
