namespace LudoMivel.Game;

/// <summary>Dresses the panel's stage for a mood and lets the symbol on it come in and breathe.</summary>
[Single]
public sealed class LudoMivelAAAResultMoodVisual : Component
{
    static readonly TextLook Outlined = new() { OutlineColor = Color.Black.WithAlpha(0.72f), OutlineWidth = 0.16f };

    MoodLook? look;
    Node? symbol;
    (Vector2 Scale, Vector2 Position, float Turn) rest;
    int leg;
    float elapsed;
    bool isMoving;

    [MayBeEmpty] public Picture? StageBackground { get; set; }

    /// <summary>The flag of a contest, in place of a symbol.</summary>
    [MayBeEmpty] public Picture? BrandImage { get; set; }

    [MayBeEmpty] public Picture? MoodIconImage { get; set; }

    [MayBeEmpty] public Label? MoodGlyphText { get; set; }

    /// <summary>Lights the stage for those who won something.</summary>
    [MayBeEmpty] public Picture? HeroShine { get; set; }

    /// <summary>Darkens it for those who lost.</summary>
    [MayBeEmpty] public Picture? HeroShade { get; set; }

    [MayBeEmpty] public Sprite? VictorySprite { get; set; }

    [MayBeEmpty] public Sprite? DefeatSprite { get; set; }

    [MayBeEmpty] public Sprite? RefundSprite { get; set; }

    public void Apply(LudoMivelAAAResultPresentationMood mood, Color accent)
    {
        StopMoodAnimation();
        look = MoodLook.Of(mood);
        var sprite = mood switch
        {
            LudoMivelAAAResultPresentationMood.Victory => VictorySprite,
            LudoMivelAAAResultPresentationMood.Defeat => DefeatSprite,
            LudoMivelAAAResultPresentationMood.Refund => RefundSprite,
            _ => null,
        };
        Show(BrandImage, look.ShowsFlag, Color.White);
        Show(MoodIconImage, !look.ShowsFlag && sprite is not null, Color.White);
        Show(MoodGlyphText, !look.ShowsFlag && sprite is null, accent);
        Show(HeroShine, look.Shine > 0, accent.WithAlpha(look.Shine));
        Show(HeroShade, look.Shade > 0, Color.Black.WithAlpha(look.Shade));
        StageBackground?.Color = accent.WithAlpha(0.16f);
        MoodIconImage?.Sprite = sprite;
        if (MoodGlyphText is { } glyph) (glyph.Text, glyph.Look) = (look.Glyph, Outlined);
        symbol = look.ShowsFlag ? BrandImage?.Node : sprite is null ? MoodGlyphText?.Node : MoodIconImage?.Node;
        if (IsActiveAndEnabled) StartConfiguredMoodAnimation();
    }

    protected override void OnEnable() => StartConfiguredMoodAnimation();

    protected override void OnDisable() => StopMoodAnimation();

    protected override void OnUpdate()
    {
        if (look is null || symbol.OrNull() is not { } moved) return;
        elapsed += App.Clock.UnscaledStep;
        while (elapsed >= look.Legs[leg].Seconds)
        {
            elapsed -= look.Legs[leg].Seconds;
            leg = leg + 1 < look.Legs.Count ? leg + 1 : look.LoopsFrom;
        }
        Pose(moved, look.Legs[leg].At(elapsed / look.Legs[leg].Seconds));
    }

    /// <summary>From the entrance on.</summary>
    void StartConfiguredMoodAnimation()
    {
        StopMoodAnimation();
        if (look is null || symbol.OrNull() is not { } moved) return;
        rest = (moved.Box.Scale, moved.Box.Position, moved.Box.Turn);
        isMoving = true;
        Pose(moved, look.Legs[0].From);
    }

    /// <summary>Puts the symbol back where the scene has it.</summary>
    void StopMoodAnimation()
    {
        if (isMoving && symbol.OrNull() is { } moved) (moved.Box.Scale, moved.Box.Position, moved.Box.Turn) = rest;
        (isMoving, leg, elapsed) = (false, 0, 0);
    }

    void Pose(Node moved, MoodPose pose)
    {
        moved.Box.Scale = rest.Scale * pose.Scale;
        moved.Box.Position = rest.Position + new Vector2(0, pose.Lift);
        moved.Box.Turn = pose.Turn;
    }

    static void Show(Graphic? graphic, bool visible, Color color)
    {
        if (graphic.OrNull() is null) return;
        graphic!.Node.Active = visible;
        (graphic.Color, graphic.TakesHits) = (color, false);
    }
}
