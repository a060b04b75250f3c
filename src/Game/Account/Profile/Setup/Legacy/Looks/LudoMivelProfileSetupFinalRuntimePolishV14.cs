using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>A gold bar, the market's calling code and the privacy note; in "Legacy.ProfileSetup.Polished".</summary>
[Single, Order(25000)]
public sealed class LudoMivelProfileSetupFinalRuntimePolishV14 : Component
{
    [MayBeEmpty] public Label? completionText, dialCodeText;
    [MayBeEmpty] public Box? progressFill;
    [MayBeEmpty] public Picture? progressImage;
    [MayBeEmpty] public Node? privacyNote;

    string? lastCompletion, lastCountry;

    protected override void OnEnable()
    {
        completionText ??= SetupProgress.PillOf(Node);
        progressFill ??= Part(Node, "ProfileProgressFill");
        progressImage ??= progressFill?.Node.Get<Picture>();
        dialCodeText ??= Part<Label>(Node, "SetupDialCodeText");
        privacyNote ??= Node.MaybeBelow("ProfilePrivacyNote");
        lastCompletion = lastCountry = null;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (completionText is not null && progressFill is not null && completionText.Text != lastCompletion)
        {
            lastCompletion = completionText.Text;
            progressFill.Node.Spanning(0, 0, SetupProgress.ShareOf(lastCompletion), 1).Active = true;
            progressImage?.Color = SetupAvatar.Yellow;
        }
        if (dialCodeText is not null && SetupPhone.MarketCode is var market && market != lastCountry)
        {
            lastCountry = market;
            dialCodeText.Text = SetupPhone.DialOf(market) ?? dialCodeText.Text;
        }
        privacyNote?.Active = true;
    }
}
