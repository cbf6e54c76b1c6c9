/*
 * Checks the form of a typed id and picks it; whether such a role exists isn't asked here. A
 * refused id only brings a hint: the box stays open and its result undone, so the player can try
 * again.
 */
namespace Game;

/// <summary>Lets an account that may play any role type the id of one.</summary>
public sealed class QXFirstLoadingUserSelectSuperMsgBox : RoleBox
{
    private const int idLength = 24;
    private const char firstHanzi = '\u4e00', lastHanzi = '\u9fa5';

    [Authored] public InputField inputId = null!;
    [Authored] public Button buttonSearch = null!;

    public static UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) =>
        Open("MessageBoxFirstLoadingUserSelectSuper", serverEntryInfo);

    public void OnClickSearch()
    {
        if (inputId.text.Trim().Length != idLength) Refuse("IdLengthError");
        else if (inputId.text.AsSpan().ContainsAnyInRange(firstHanzi, lastHanzi)) Refuse("IdHasOtherChar");
        else Pick(inputId.text);
    }

    protected override void OnCreate() => buttonSearch.clicked.Add(OnClickSearch);

    private void Refuse(string key) => Hint.Over(inputId.sceneObject, KestLocalization.GetUI("TextInputErrorMsg", key));
}
