/*
 * Picks a glyph and an accent colour from the words of each row's status, and paints them on its
 * icon, status label and shadows. The row's outline is copied from the template row instead. Mark
 * hands the hash of the status text to the watcher, so a changed status repaints the rows.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives each ticket row the colour and the sign of its status. The live rows have one look; shown in
/// "Legacy.Support.Case".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketRowStatusVisuals : RowWatcher
{
    public const string Check = "\uF058", Cross = "\uF057", Clock = "\uF017", Folder = "\uF07C", Lifebuoy = "\uF1CD";

    /// <summary>
    /// Has to stand above Visuals, which copies it: static fields are set in the order they are
    /// written, and it would still be null there.
    /// </summary>
    static readonly StatusVisual Otherwise = new(Lifebuoy, Color.Hex("#4DA3FF"));

    /// <summary>
    /// The first rule that matches wins, so "FAILED PROCESS" gets the cross and not the clock.
    /// </summary>
    static readonly (string[] Words, StatusVisual Visual)[] Visuals =
    [
        (["CLOSED", "RESOLVED", "SUCCESS"], new(Check, Color.Hex("#35C76F"))),
        (["FAILED", "REJECT", "DECLINED"], new(Cross, Color.Hex("#FF5B67"))),
        (["REVIEW", "PENDING", "PROCESS"], new(Clock, Color.Hex("#F9A418"))),
        (["OPEN"], Otherwise with { IconGlyph = Folder }),
    ];

    public override void RefreshNow()
    {
        var model = Node.MaybeChild(TemplateName)?.Get<Outline>();
        foreach (var row in Rows) Apply(row, model);
    }

    protected override int Mark(Node row) => StatusOf(row)?.Text.GetHashCode() ?? 0;

    static Label? StatusOf(Node row)
    {
        if (row.MaybeChild("Status")?.MaybeChild("Label")?.Get<Label>() is { } usual) return usual;
        // Rows built otherwise are searched for a "Label" whose parent has "Status" in its name.
        foreach (var text in row.EachBelow<Label>(inactive: true))
            if (text.Node.Name.SameAs("Label") && text.Node.Parent!.Name.HoldsAny("Status")) return text;
        return null;
    }

    static void Apply(Node row, Outline? model)
    {
        var status = StatusOf(row);
        var (glyph, accent) = Visuals.Matching(status?.Text ?? "") ?? Otherwise;
        if (model is not null && row.Get<Outline>() is { } rim)
            (rim.Color, rim.Distance, rim.FollowsAlpha, rim.Enabled) =
                (model.Color, model.Distance, model.FollowsAlpha, model.Enabled);

        var icon = row.MaybeChild("TicketIcon");
        var ofBadge = (row.MaybeChild("Status") ?? status?.Node.Parent)?.AllBelow<Shadow>(inactive: true) ?? [];
        var shadows = row.All<Shadow>().Concat(icon?.AllBelow<Shadow>(inactive: true) ?? []);
        // Outlines of the row and its icon are left out, as the row's rim follows the template;
        // those in the badge do take the accent. Each effect keeps its own alpha.
        foreach (var effect in shadows.Where(effect => effect is not Outline).Concat(ofBadge))
            effect.Color = accent.WithAlpha(effect.Color.A);
        status?.Color = accent.WithAlpha(status.Color.A);
        if (icon?.MaybeChild("Icon")?.Get<Label>() is { } sign)
            (sign.Text, sign.Color) = (glyph, accent.WithAlpha(sign.Color.A));
    }

    sealed record StatusVisual(string IconGlyph, Color AccentColor);
}
