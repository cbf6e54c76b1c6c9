/*
 * Gives a menu entry its title, its click action and its enabled or grey look. OnCreate looks up
 * the parts that aren't set and records the colours of title and icon. InitNormal and interactable
 * put those colours back, so both rely on OnCreate having run.
 */
namespace KestUI.PopupMenu;

/// <summary>The plain entry of a pop-up menu; what isn't set is looked for in the children Text, Icon and Light.</summary>
public class KestPopupMenuButton : KestPopupMenuItem
{
    [Authored] public Text? textTitle;
    [Authored] public Image? imageIcon;
    [Authored] public Image? imageLight;

    public Action<KestPopupMenuButton>? onAction;

    private Color colorOrignTitle;
    private Color colorOrignIcon;

    /// <summary>
    /// Even reading interactable adds a Button where the object has none.
    /// </summary>
    public Button button => sceneObject.GetOrAdd<Button>();

    public bool interactable
    {
        get => button.interactable;
        set
        {
            button.interactable = value;
            if (imageLight != null) imageLight.enabled = value;
            if (imageIcon != null) imageIcon.color = value ? colorOrignIcon : Color.grey;
            SetTextColor(value ? colorOrignTitle : Color.grey);
        }
    }

    protected override void OnCreate()
    {
        if (textTitle == null) textTitle = sceneObject.Find("Text")?.Get<Text>();
        if (imageIcon == null) imageIcon = sceneObject.Find("Icon")?.Get<Image>();
        if (imageLight == null) imageLight = sceneObject.Find("Light")?.Get<Image>();
        if (textTitle != null) colorOrignTitle = textTitle.color;
        if (imageIcon != null) colorOrignIcon = imageIcon.color;
    }

    public KestPopupMenuButton InitNormal(string title, Action<KestPopupMenuButton>? onAction)
    {
        if (textTitle != null) textTitle.text = title;
        this.onAction = onAction;
        // The field is read at the click, so an onAction assigned later takes effect without
        // another InitNormal.
        button.clicked.Set(() => this.onAction?.Invoke(this));
        return SetTextColor(colorOrignTitle);
    }

    /// <summary>
    /// The colour isn't recorded: the next InitNormal or write to interactable replaces it.
    /// </summary>
    public KestPopupMenuButton SetTextColor(Color color)
    {
        if (textTitle != null) textTitle.color = color;
        return this;
    }
}
