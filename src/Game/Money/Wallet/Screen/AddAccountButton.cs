/*
 * Finds the add-account button, shows and binds it, and words it by whether saved accounts exist.
 * EnsureAddAccountButtonWiring does this at once and again a frame later through AssertNextFrame,
 * so that it also overrides what others wrote in between. The screen calls it whenever it prepares
 * its presentation.
 */
namespace LudoMivel.Game;

/// <summary>The way to the payout accounts. Others bind and restyle it too; this has the last word.</summary>
sealed class AddAccountButton(LudoMivelAAAWalletV3Controller screen)
{
    public Button? Button { get; private set; }

    public void EnsureAddAccountButtonWiring()
    {
        if (!Assert())
        {
            Log.Warning("[WalletV3] WalletAddAccountButton not found — Add account cannot wire.");
            return;
        }
        var group = Button!.Node.GetOrAdd<FadeGroup>();
        group.SetShown(true);
        if (Button.Get<LayoutHint>() is { } hint)
        {
            (hint.MinWidth, hint.PreferredWidth) = Fit(hint.MinWidth, hint.PreferredWidth, 120, 160, 200);
            (hint.MinHeight, hint.PreferredHeight) = Fit(hint.MinHeight, hint.PreferredHeight, 40, 40, 48);
        }
        if (screen.IsActiveAndEnabled) screen.Run(AssertNextFrame());
    }

    public void RefreshLabel()
    {
        var texts = Button?.Node.AllBelow<Label>(inactive: true) ?? [];
        var label = texts.Find(text => text.Text.HoldsAny("ADD ACCOUNT", "MANAGE ACCOUNTS")) ?? texts.FirstOrDefault();
        label?.Text = screen.Accounts is { HasSavedWithdrawalAccounts: true } ? "MANAGE ACCOUNTS" : "+ ADD ACCOUNT";
    }

    /// <summary>
    /// Keeps least within floor and most, and preferred between least and most. For widths, (0, 0)
    /// becomes (120, 160), as an unset preference takes the usual value, and (250, 0) becomes (200,
    /// 200).
    /// </summary>
    static (float Least, float Preferred) Fit(float least, float preferred, float floor, float usual, float most)
    {
        least = Math.Clamp(least, floor, most);
        return (least, Math.Clamp(preferred > 0 ? preferred : usual, least, most));
    }

    IEnumerator AssertNextFrame()
    {
        yield return null;
        Assert();
    }

    bool Assert()
    {
        // The button found earlier is kept when the lookup by name finds none, so one failed
        // search does not lose it.
        if ((Button = screen.Node.Maybe<Button>("WalletAddAccountButton") ?? Button) is null) return false;
        (Button.Node.Active, Button.Interactable, Button.ShowsState) = (true, true, false);
        if ((Button.TargetGraphic ??= Button.Get<Graphic>()) is { } face) face.TakesHits = true;
        if (Button.TargetGraphic is Picture picture)
            picture.Sprite ??= LudoMivelAAAHomeUiSpriteUtility.GetWhiteSprite();
        Button.Wire(screen.OpenAddAccountFromInspector);
        RefreshLabel();
        return true;
    }
}
