using static LudoMivel.Game.PanelTools;
using static LudoMivel.Game.PlayFreePalette;

namespace LudoMivel.Game;

/// <summary>One of the three goals, as a card. A row of an older design keeps its buttons and nothing else.</summary>
static class PlayFreeGoalRow
{
    public const float GoalHeight = 364;

    const string Well = "PlayFreeGoalIconWell";

    /// <param name="texts">Begins the names of the texts that the binder writes.</param>
    public static void RestyleGoalRowSafe(Node card, string texts, string title, string body, Sprite? icon)
    {
        try
        {
            RestyleGoalRow(card, texts, title, body, icon);
        }
        catch (Exception error)
        {
            var found = DescribeGoalRowNulls(card, icon);
            Log.Error($"[PlayFreeGreenHtmlParity] RestyleGoalRow FAILED on '{card.Name}'.\nnulls: {found}\n{error}");
            throw new InvalidOperationException(
                $"RestyleGoalRow failed on '{card.Name}' — {found} | {error.Message}", error);
        }
    }

    /// <summary>What a row holds, for the log.</summary>
    public static string DescribeGoalRowNulls(Node row, Sprite? icon)
    {
        var (well, copy) = (row.MaybeChild(Well), row.MaybeChild("Copy"));
        var (title, body) = (copy?.MaybeChild("Title"), copy?.MaybeChild("Body"));
        (string Part, string? Name)[] parts =
        [
            ("rowImg", row.Get<Picture>()?.Node.Name), ("well", well?.Name), ("wellImg", well?.Get<Picture>()?.Node.Name),
            ("copy", copy?.Name), ("title", title?.Name), ("titleText", title?.Get<Label>()?.Node.Name),
            ("body", body?.Name), ("bodyText", body?.Get<Label>()?.Node.Name), ("iconSprite", icon?.Name),
        ];
        return string.Join(' ', parts.Select(part => $"{part.Part}={part.Name ?? "NULL"}"))
            + $" childCount={row.ChildCount}";
    }

    static void RestyleGoalRow(Node card, string texts, string title, string body, Sprite? icon)
    {
        card.Bare().FixedHeight(GoalHeight).Share(width: 1).Veiled(White(0.04f), Backdrop, 36);
        foreach (var child in card.Children.ToArray())
            if (child.Get<Button>() is null) child.Destroy();
        card.IconTile(Well, 65.25f, Green.WithAlpha(0.1f), "PlayFreeGoalIcon", icon, GreenSoft)
            .Box.At(Anchor.Top, new(0, -25), new(65.25f));
        var copy = card.EnsureFilled("Copy", 14, 130, 14, 104).EnsureColumn(6.75f);
        copy.EnsureLine("Title", title, 29, TextWhite, TextAlign.Center);
        copy.EnsureChild("Body").FixedHeight(70).Worded(body, 24, Muted, TextAlign.Top);
        card.EnsureFilled("StatePill", 60, 72, 60, GoalHeight - 128).RoundFace(White(0.06f), P(99))
            .EnsureFilled($"PlayFreeV3{texts}MissionStateText", 12, 0, 12).Lettered("", 28, Soft);
        card.EnsureFilled($"PlayFreeV3{texts}MissionText", 10, 14, 10, GoalHeight - 66)
            .Worded("", 22, Soft, TextAlign.Center);
        foreach (var button in card.Children.Where(child => child.Get<Button>() is not null).ToArray())
            button.MoveLast();
    }
}
