/*
 * Offers the two account forms, one at a time, next to a button for each login agent. Show returns
 * a fresh result, and both forms and the agent buttons end in Finish, which sets isDone and hides
 * the panel. An agent's choice is written to the result first; after an account form,
 * userAgentSelected is left untouched.
 */
namespace Game;

/// <summary>The ways into a game whose channel has login agents: an account of the game's own, or one of those agents.</summary>
public sealed class QXFirstLoadingUserAggregateSignInPanel : Component
{
    [Authored] public QXFirstLoadingUserAgentSelectButton userAgentSelectButtonTemplate = null!;
    [Authored] public SceneObject userAgentSelectButtonParent = null!;
    [Authored] public QXFirstLoadingOwnAccountSignInSubPanel signInPanel = null!;
    [Authored] public QXFirstLoadingOwnAccountRegisterSubPanel registerPanel = null!;
    [Authored] public Button? buttonSwitchToSignIn;
    [Authored] public Button? buttonSwitchToRegister;

    private readonly List<QXFirstLoadingUserAgentSelectButton> userAgeSelectButtons = [];

    public UserAggregateSignInResult result { get; private set; } = new();

    public UserAggregateSignInResult Show(bool newInstallUserToRegister)
    {
        sceneObject.SetActive(true);
        // The buttons of the last showing go first, or each further Show would add the agents
        // again.
        userAgeSelectButtons.ForEach(button => Destroy(button.sceneObject));
        userAgeSelectButtons.Clear();
        foreach (var agent in KestAppTool.userAgentList ?? []) AddButton(agent.platformName);
        if (newInstallUserToRegister) SwitchToRegister();
        else SwitchToSignIn();
        // Finish looks the property up when it runs, so the form shown just above reports to this
        // new object.
        return result = new UserAggregateSignInResult();
    }

    public void Hide() => sceneObject.SetActive(false);

    /// <summary>
    /// Show of a form calls form.Clear and takes back the agreement, so switching away and back
    /// starts that form anew.
    /// </summary>
    public void SwitchToRegister()
    {
        registerPanel.Show(Finish);
        signInPanel.Hide();
    }

    public void SwitchToSignIn()
    {
        registerPanel.Hide();
        signInPanel.Show(Finish);
    }

    public void OnSelectUserAgentPlatform(string name)
    {
        result.userAgentSelected = true;
        result.userAgentPlatformName = name;
        Finish();
    }

    protected override void OnCreate()
    {
        buttonSwitchToSignIn.Living()?.clicked.Add(SwitchToSignIn);
        buttonSwitchToRegister.Living()?.clicked.Add(SwitchToRegister);
        // The template serves only to be copied. Init sets the activity of each copy by its name,
        // so the copies don't stay hidden with it.
        userAgentSelectButtonTemplate.sceneObject.SetActive(false);
        Hide();
    }

    private void AddButton(string platformName)
    {
        var button = SceneObject.Instantiate(userAgentSelectButtonTemplate, userAgentSelectButtonParent);
        button.sceneObject.name = $"UserAgentSelectButton-{platformName}";
        button.Init(platformName, OnSelectUserAgentPlatform);
        userAgeSelectButtons.Add(button);
    }

    private void Finish()
    {
        result.isDone = true;
        Hide();
    }
}
