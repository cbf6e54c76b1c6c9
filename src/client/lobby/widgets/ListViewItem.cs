namespace Game;

/// <summary>An item of a list; it calls back with its data, or opens a menu.</summary>
public sealed class ListViewItem : Component
{
    public delegate void Callback(ListViewItem item, object? data);

    public ListView listView = null!;
    public bool popup;
    public object? data;
    public Callback? callback;

    /// <summary>Whatever the caller knows the item by.</summary>
    public string typeRemark = "";

    public PopupMenu? popupMenu;

    /// <param name="clickOrDrag">True calls back on a click, false already on the press.</param>
    public void Init(string typeRemark, object? data, bool clickOrDrag, Callback? callback)
    {
        popup = false;
        this.typeRemark = typeRemark;
        this.data = data;
        this.callback = callback;
        if (FreedButton() is not { } button) return;
        if (clickOrDrag) button.onClick.Add(OnAction);
        else button.onPress.Add(OnActionPress);
    }

    /// <param name="clickOrEnter">True opens the menu on a click, false while the pointer is over the item.</param>
    public PopupMenu InitPopup(string popupName, float width, SceneObject uiNode, PopupMenu? rootMenu, bool clickOrEnter)
    {
        popup = true;
        typeRemark = popupName;
        data = null;
        popupMenu = PopupMenu.Create(popupName, width, uiNode, rootMenu, this);
        if (FreedButton() is not { } button) return popupMenu;
        (clickOrEnter ? button.onClick : button.onEnter).Add(OnActionPopup);
        if (!clickOrEnter) button.onLeave.Add(OnActionPopupCannel);
        return popupMenu;
    }

    public void OnAction()
    {
        callback?.Invoke(this, data);
        listView.Living()?.sceneObject.Get<PopupMenu>()?.Hide(selfOnly: false);
    }

    public void OnActionPress(bool press)
    {
        if (press) OnAction();
    }

    public void OnActionPopup() => popupMenu!.Show();
    public void OnActionPopupCannel() => popupMenu!.TryHideWhenMouseLeaveCreator();

    // An item from the pool still listens for its last use, and would call back twice.
    private StdButton? FreedButton()
    {
        if (sceneObject.Get<StdButton>() is not { } button) return null;
        button.onClick.Remove(OnAction);
        button.onClick.Remove(OnActionPopup);
        button.onPress.Remove(OnActionPress);
        button.onEnter.Remove(OnActionPopup);
        button.onLeave.Remove(OnActionPopupCannel);
        return button;
    }
}
