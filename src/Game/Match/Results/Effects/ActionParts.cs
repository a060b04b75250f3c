namespace LudoMivel.Game;

/// <summary>What of an action button has a colour of its own.</summary>
sealed record ActionParts(Picture? Face, Outline? Rim, Shadow? Shadow, IReadOnlyList<Label> Labels)
{
    public static readonly ActionParts None = new(null, null, null, []);

    /// <summary>The button stops showing its state by a tint, which would change the colours.</summary>
    public static ActionParts Of(Node? root, Button? button)
    {
        button?.ShowsState = false;
        if (root is null) return None;
        var face = button?.TargetGraphic as Picture ?? root.GetBelow<Picture>(inactive: true);
        return new(
            face,
            face?.Get<Outline>() ?? root.Get<Outline>(),
            root.All<Shadow>().FirstOrDefault(shadow => shadow is not Outline),
            root.AllBelow<Label>(inactive: true));
    }

    public void Paint(Color face, Color rim, Color shadow, Color label)
    {
        Face?.Color = face;
        Rim?.Color = rim;
        Shadow?.Color = shadow;
        for (var i = 0; i < Labels.Count; i++) Labels[i].Color = label;
    }
}
