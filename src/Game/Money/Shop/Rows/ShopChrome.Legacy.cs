/*
 * Adds the empty states, section titles and retry buttons that a panel lacks, and passes the coin
 * count to an older controller on the same node. Existing nodes are kept, so it can run
 * repeatedly.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// What the panels of home lack, and an authored page brings; shown in "Legacy.Shop.*".
sealed partial class ShopChrome
{
    public void EnsureSectionChrome()
    {
        foreach (var section in ShopSection.Both)
        {
            if (!IsFunctional)
            {
                EnsureEmptyState(Named(section.Grid), section, 96, 22);
                EnsureSectionTitle(section);
            }
            // The retry button belongs in the slot list on a functional page and in the section's
            // panel elsewhere.
            if (Named(IsFunctional ? section.SlotList : section.Panel) is { } host
                && host.MaybeChild(section.RetryButton) is null)
            {
                var face = host.Item(section.RetryButton).Hidden().FixedHeight(44).Tint(new(1, 0.82f, 0, 0.85f));
                face.Node.Tappable().Node.Filled("Label").Write("Retry", 18, Font.Bold, new(0.08f, 0.08f, 0.08f));
            }
            // Outside the block that creates the button, so one that was already there is wired
            // too.
            RetryOf(section)?.Clicked.AddOnce(binder.Refresh);
        }
    }

    void TellOlderPanel(string coins)
    {
        // "1,200 MVC" is stripped to "1200 ", which still parses as 1200; text that isn't a whole
        // number is not passed on.
        if (binder.Get<LudoMivelAAAMivelShopFunctionalController>() is { } older
            && int.TryParse(coins.Replace("MVC", "").Replace("WC", "").Replace(",", ""), out var count))
            older.SetWyvornCoins(count);
    }

    void EnsureSectionTitle(ShopSection section)
    {
        if (Named(section.Panel) is not { } panel) return;
        var name = $"MivelShop{section.Kind}sSectionTitle";
        // A new title is moved to the front, ahead of the panel's other children.
        if (panel.MaybeChild(name) is { } title) SetText(title, section.Title);
        else panel.Item(name).FixedHeight(36).Write(section.Title, 24, Font.Bold, Color.White, TextAlign.Left)
            .Node.MoveFirst();
    }
}
