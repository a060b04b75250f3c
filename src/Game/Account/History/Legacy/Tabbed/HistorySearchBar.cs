/*
 * Builds a hidden search row with a text input and a button that runs the action given by the
 * caller. All the work is done in the constructor; afterwards the caller shows or hides Node and
 * listens to Input.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// A field with a "Clear" button, put before the chips. The timeline's own field replaced it; shown in
/// "Legacy.History.Tabs".
/// </summary>
sealed class HistorySearchBar
{
    public HistorySearchBar(Node panel, Action clear)
    {
        var chips = panel.MaybeBelow("HistoryTxnFilters");
        // The bar goes beside the chips if there are any, otherwise into "Content", otherwise
        // straight under the panel.
        Node = (chips?.Parent ?? panel.MaybeBelow("Content") ?? panel).Item("HistoryCenterSearchBar").Hidden()
            .FixedHeight(Scaled(42)).Row(Scaled(8), Alignment.Left).Padded(32, 16, 32, 16)
            .Tint(new(1, 1, 1, 0.06f)).Node;
        // Taking the chips' index puts the bar at their place among the siblings.
        if (chips is not null) Node.SiblingIndex = chips.SiblingIndex;

        var face = Node.Item("HistoryCenterSearchInput").FixedHeight(Scaled(30)).Wide(flexible: 1)
            .Tint(new(1, 1, 1, 0.04f), takesHits: true).Node;
        var area = face.Filled("Text Area", Scaled(10), Scaled(4), Scaled(10), Scaled(4)).Clipped();
        var hint = area.Filled("Placeholder").Write(
            "Search title, amount, or reference", Scaled(13), Font.Regular, new(1, 1, 1, 0.38f), TextAlign.Left);
        // Markup is turned off below so that tags typed by the player show as plain characters.
        var typed = area.Filled("Text").Write("", Scaled(13), Font.Regular, Color.White, TextAlign.Left);
        (typed.Verbatim, typed.Markup) = (true, false);
        // The input is added last, since it needs the viewport, hint and label built above.
        Input = face.Add<InputField>(input =>
            (input.Viewport, input.Placeholder, input.Label) = (area.Box, hint, typed));

        Node.Item("HistoryCenterSearchClearButton").Wide(Scaled(54), Scaled(54)).Tint(new(1, 1, 1, 0.08f))
            .Node.Tappable().Calling(clear)
            .Node.Filled("Label").Write("Clear", Scaled(11), Font.Bold, new(1, 0.82f, 0, 0.95f));
    }

    public Node Node { get; }

    public InputField Input { get; }
}
