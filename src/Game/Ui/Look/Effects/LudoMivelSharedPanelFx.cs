namespace LudoMivel.Game;

/// <summary>The glow behind the content of a panel's card.</summary>
public static class LudoMivelSharedPanelFx
{
    public const string GoldGlowRootName = "WalletCinematicBg";

    public static Node? FindInnerRoot(Node? panelRoot) => panelRoot == null ? null
        : panelRoot.MaybeChild("SheetCard")?.MaybeChild("Inner") ?? panelRoot.MaybeChild("Inner");

    public static Node? AttachGoldGlow(Node? panelRoot, Node? template)
    {
        if (panelRoot == null) return Skip("panelRoot is null.");
        if (template == null) return Skip("sharedGlowPrefab is null — glow FX skipped.");
        if (FindInnerRoot(panelRoot) is not { } inner) return Skip($"Inner root not found under {panelRoot.Name}.");
        RemoveGoldGlow(panelRoot);
        var glow = template.Clone(inner);
        glow.Name = GoldGlowRootName;
        StretchRect(glow.Box);
        glow.MoveFirst();
        inner.MaybeChild("Scroll")?.MoveLast();
        if (glow.Get<Picture>() is { } image) (image.Color, image.TakesHits) = (Color.Clear, false);
        return glow;
    }

    public static void RemoveGoldGlow(Node? panelRoot) =>
        FindInnerRoot(panelRoot)?.MaybeChild(GoldGlowRootName)?.DestroyNow();

    public static void StretchRect(Box? rect) => rect.OrNull()?.Stretch().Scale = Vector2.One;

    static Node? Skip(string why)
    {
        Log.Warning($"[SharedPanelFx] {why}");
        return null;
    }
}
