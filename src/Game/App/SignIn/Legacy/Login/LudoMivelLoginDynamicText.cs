namespace LudoMivel.Game.Legacy;

/// <summary>Greets a first visitor and a returning one differently; shown in "Legacy.Login.Hookup".</summary>
public sealed class LudoMivelLoginDynamicText : Component
{
    [MayBeEmpty] public Label? welcomeTitleText, welcomeMessageText, continueButtonText;
    [MayBeEmpty] public Label? topTitleText, topSubtitleText, secureNoteText;
    public string firstTimerTitle = "Welcome to LudoMivel", returningTitle = "Welcome Back";
    public string firstTimerMessage = "Sign in with Google to save your rewards, progress, and game history.";
    public string returningMessage = "Continue with Google to keep your rewards, progress, and game history safe.";
    public string continueButtonLabel = "Continue with Google", secureNoteLabel = "Secure login. No password needed.";
    public string visitedPrefsKey = "HAS_VISITED_LOGIN", loginCompletePrefsKey = "LOGIN_COMPLETE";
    public int restoreForFrames = 30;

    bool? showReturningMessage;

    public void DecideMessageModeOnce() => showReturningMessage ??=
        App.Settings.GetInt(visitedPrefsKey) == 1 || App.Settings.GetInt(loginCompletePrefsKey) == 1;

    public void ApplyDynamicText()
    {
        DecideMessageModeOnce();
        var returns = showReturningMessage == true;
        SetText(returns ? returningTitle : firstTimerTitle, welcomeTitleText, topTitleText);
        SetText(returns ? returningMessage : firstTimerMessage, welcomeMessageText, topSubtitleText);
        SetText(continueButtonLabel, continueButtonText);
        SetText(secureNoteLabel, secureNoteText);
    }

    protected override void OnWake() => ApplyDynamicText();

    protected override void OnEnable() => ApplyDynamicText();

    protected override void OnStart() => Run(ProtectTextForAFewFrames());

    static void SetText(string value, params ReadOnlySpan<Label?> labels)
    {
        if (value == "") return;
        foreach (var label in labels) label?.Text = value;
    }

    IEnumerator ProtectTextForAFewFrames()
    {
        ApplyDynamicText();
        for (var frame = 0; frame < restoreForFrames; frame++)
        {
            yield return null;
            ApplyDynamicText();
        }
        App.Settings.SetInt(visitedPrefsKey, 1);
        App.Settings.Save();
    }
}
