namespace LudoMivel.Tour;

/// <summary>Whether the screens leave the connectivity pill its place.</summary>
public static class PillRoom
{
    const float WidestPicture = 0.9f, AtTheTop = 0.99f;

    /// <summary>
    /// The texts, and the pictures and buttons that are no backdrop, that the pill is seen over. What a player has
    /// scrolled may pass below it.
    /// </summary>
    public static string[] Covered()
    {
        if (Find.Any(PillParts.BodyName) is not { } pill || FadeGroup.AlphaAt(pill) == 0) return [];
        var (area, layer) = (pill.Box.Rect, pill.GetAbove<Canvas>()!.Order);
        return
        [
            .. Find.All<Graphic>()
                .Where(graphic => graphic.Node.Root != pill.Root && graphic.Node.IsShown && graphic.Alpha > 0)
                .Where(graphic => graphic.Node.Root.Get<LudoMivelPersistentStarBackground>() is null)
                .Where(graphic => graphic.Node.GetAbove<Canvas>() is { } canvas && OrderOf(canvas) < layer)
                .Where(graphic => graphic.Node.GetAbove<ScrollView>() is not { VerticalPosition: < AtTheTop })
                .Where(graphic => graphic.Box.BoundsIn(pill.Box) is var other
                    && (graphic is Label || other.Width < WidestPicture * pill.Root.Box.Width)
                    && other.X < area.Max.X && area.X < other.Max.X && other.Y < area.Max.Y && area.Y < other.Max.Y)
                .Select(graphic => graphic.Node.FullPath),
        ];
    }

    static int OrderOf(Canvas canvas) => canvas.HasOwnOrder ? canvas.Order : canvas.Root.Order;
}
