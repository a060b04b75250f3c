/*
 * Repaints the older form from two things written elsewhere: the text of the completion pill and
 * whether the continue button can be pressed. OnEnable looks up the parts that are not yet
 * assigned, forgets the remembered values and runs OnUpdate at once. OnUpdate then redraws the bar
 * or the button colours only when one of those values has changed, while the error colour and the
 * overlay are set on each pass.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>The older form's bar, button colours and loading overlay; shown in "Legacy.ProfileSetup.Form".</summary>
[Single]
public sealed class LudoMivelProfileSetupRebuildVisualStateV1 : Component
{
    static readonly Color Gold = Color.Hex("#FFD400"), Disabled = Color.Hex("#3A3320"), CtaText = Color.Hex("#161000");
    static readonly Color DisabledText = Color.Hex("#756E5D"), ErrorColor = Color.Hex("#FF667A");

    [MayBeEmpty] public Box? progressFill;
    [MayBeEmpty] public Label? progressLabel, continueText, loadingText, errorText;
    [MayBeEmpty] public Button? continueButton;
    [MayBeEmpty] public Picture? continueImage;
    [MayBeEmpty] public Node? loadingOverlay;

    string? lastPercentText;
    bool? lastInteractable;

    protected override void OnEnable()
    {
        progressFill ??= Part(Node, "ProfileProgressFill");
        progressLabel ??= SetupProgress.PillOf(Node);
        continueButton ??= Part<Button>(Node, "ProfileSetupCtaHost");
        continueImage ??= continueButton?.Get<Picture>();
        continueText ??= Part<Label>(Node, "ContinueButtonText");
        loadingOverlay ??= Node.MaybeBelow("ProfileSetupLoadingOverlay");
        loadingText ??= Part<Label>(Node, "OverlayLoadingText");
        errorText ??= Part<Label>(Node, "ErrorText");
        (lastPercentText, lastInteractable) = (null, null);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var (percent, ready) = (progressLabel?.Text ?? "", continueButton?.Interactable == true);
        // A pill reading "50%" puts the bar's right edge at 0.5; a missing label counts as "",
        // which gives 0.33.
        if (percent != lastPercentText && progressFill is { } fill)
            fill.Node.Spanning(fill.AnchorMin.X, fill.AnchorMin.Y, SetupProgress.ShareOf(percent), fill.AnchorMax.Y);
        // The null left by OnEnable differs from both true and false, so the first pass paints the
        // button either way.
        if (ready != lastInteractable)
        {
            continueImage?.Color = ready ? Gold : Disabled;
            continueText?.Color = ready ? CtaText : DisabledText;
        }
        (lastPercentText, lastInteractable) = (percent, ready);
        errorText?.Color = ErrorColor;
        if (loadingText is not null) loadingOverlay?.Active = loadingText.Node.Active;
    }
}
