/*
 * Dresses the existing child objects of a card node once, in the constructor, and then repaints
 * them from a signal on each Show. Parts are found by name and kept as nullable references, so a
 * missing one is skipped. Sizes and colours come from the look, while most offsets inside the card
 * are fixed here.
 */
namespace LudoMivel.Game;

/// <summary>The objects of home's network card, dressed and placed. Any of them may be missing.</summary>
sealed class NetworkCard
{
    readonly Node card;
    readonly NetworkCardLook look;
    readonly Picture? glow, accent, dot;
    readonly Picture?[] bars = new Picture?[4];
    readonly Label? status;

    public NetworkCard(Node card, NetworkCardLook look)
    {
        (this.card, this.look) = (card, look);
        if (card.Get<Picture>() is { } face) (face.Enabled, face.Color) = (true, look.CardColor);
        Edge(card.Get<Outline>(), look.OutlineColor, look.OutlineDistance);
        // An outline is itself a shadow, as Edge's parameter shows, so the exact type is asked for
        // to avoid dressing the outline twice.
        Edge(card.GetExact<Shadow>(), look.ShadowColor, look.ShadowDistance);

        // Ten less than the card each way: a card of 500 by 72 gets a glow of 490 by 62, with a
        // margin of 5 all round.
        glow = Part("NetworkInnerGlow", Anchor.Middle, default, look.CardSize - new Vector2(10))?.Get<Picture>();
        accent = Part("NetworkAccent", Anchor.Left, new(12, 0), new(4, 40))?.Get<Picture>();
        // The bars start at x = 34, 49, 64 and 79 and are 13, 20, 27 and 34 high. The pivot at the
        // bottom puts them on one base line.
        for (var i = 0; i < bars.Length; i++)
            bars[i] = Part($"NetworkSignalBar_{i + 1}", Anchor.Left, new(34 + 15 * i, -17), new(9, 13 + 7 * i),
                Anchor.Bottom)?.Get<Picture>();
        Part("NetworkDivider", Anchor.Left, new(104, 0), new(1.5f, 34), Anchor.Middle);
        dot = Part("NetworkLiveDot", Anchor.Right, new(-30, 0), new(10), Anchor.Middle)?.Get<Picture>();
        var sheen = Part("NetworkTopSheen", Anchor.Top, new(0, -1.5f), new(0.64f * look.CardSize.X, 2))?.Get<Picture>();
        sheen?.Color = Color.Hex("#FFD400").WithAlpha(0.14f);
        Array.ForEach([card.Get<Picture>(), glow, accent, sheen, .. bars], Capsule.Stretch);
        Capsule.Dot(dot);
        Edge(dot?.Get<Outline>(), Color.Clear, new(1, -1));

        status = Text("NetworkStatus", -14, new(285, 32), look.StatusFontSize);
        if (Text("NetworkTitle", 14, new(150, 20), look.TitleFontSize) is { } title)
            (title.Text, title.Color, title.CharacterSpacing) = ("NETWORK", look.TitleColor, 1);
    }

    public void Show(ConnectivitySignal signal)
    {
        var inset = look.RespectSafeArea ? TopInset.On(card.GetAbove<Canvas>()) : 0;
        // Placed anew on each call, so the card follows a change of the safe area.
        card.Box.At(Anchor.TopRight, new(-look.Gap, -inset - look.Gap), look.CardSize);
        var color = signal.Color;
        if (status != null) (status.Text, status.Color) = (signal.Text, color);
        // With 3 bars, indexes 0 to 2 take the signal's colour and index 3 is dimmed; with 0 bars
        // all four are dimmed.
        for (var i = 0; i < bars.Length; i++) bars[i]?.Color = i < signal.Bars ? color : look.DimBarColor;
        glow?.Color = color.WithAlpha(look.InnerGlowAlpha);
        accent?.Color = color.WithAlpha(look.AccentGlowAlpha);
        if (dot == null) return;
        dot.Color = color;
        dot.Get<Outline>()?.Color = color.WithAlpha(0.32f);
        // Swings between 0 and 1 about every 1.18 seconds, so the dot grows from its own size to 1
        // + DotPulseAmount and never shrinks below it.
        var swell = 0.5f + 0.5f * (float)Math.Sin(1.7 * Math.PI * App.Clock.RealTime);
        if (look.PulseLiveDot) dot.Box.Scale = new(1 + look.DotPulseAmount * swell);
    }

    static void Edge(Shadow? edge, Color color, Vector2 distance)
    {
        if (edge != null) (edge.Color, edge.Distance, edge.FollowsAlpha) = (color, distance, true);
    }

    Node? Part(string name, Vector2 anchor, Vector2 offset, Vector2 size, Vector2? pivot = null) =>
        card.Child(name)?.Box.At(anchor, offset, size, pivot).Node;

    Label? Text(string name, float up, Vector2 room, float size)
    {
        if (Part(name, Anchor.Left, new(124, up), room)?.Get<Label>() is not { } text) return null;
        (text.Size, text.FontStyle, text.Wrap, text.TakesHits) = (size, FontStyle.Bold, false, false);
        return text;
    }
}
