using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>A rule that a tap unfolds, for a panel that shows more rules than it has cards.</summary>
static class CupRuleRow
{
    public static Node Ensure(Node rules, int index)
    {
        var name = $"CupInfoRule{index}";
        if (rules.MaybeBelow(name) is { } there) return there;
        var row = rules.Item(name).RoundFace(White(0.07f)).Pressable().EnsureColumn(4, padding: new(18, 18, 14, 14));
        row.GetOrAdd<LayoutHint>().MinHeight = 118;
        row.Item(name + "Title").FixedHeight(40).Lettered("Rule", 28, Color.White, TextAlign.Left);
        row.Item(name + "Sub").FixedHeight(34).Lettered("", 24, Color.White, TextAlign.Left);
        var body = row.Item(name + "Body").Hidden().EnsureColumn(0);
        body.Item("Text").Worded("", 26, Color.White);
        row.Get<Button>().Wire(() =>
        {
            body.Active = !body.Active;
            Layout.Rebuild(rules.Box);
        });
        return row;
    }
}
