/*
 * Adds glows and a hover lift to the pressed depth of lobby buttons. Waking finds the glows by
 * node name and decides whether this is a mode card. From then on each Show, the lock's repeats
 * included, also colours the glows, while late updates move a mode card towards its hover height.
 * The lift runs only while the lock is on, and disabling the control puts the card back.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The buttons and cards of the lobby. A mode card also glows and rises under the pointer.</summary>
[Single, Order(35000), Needs(typeof(Button))]
public sealed class LudoMivelHomeControl3D() : PressedDepthControl(Rules)
{
    /// <summary>
    /// A lerp only creeps towards its target. Snapping within this distance brings the lift to
    /// exactly 0, which Lift needs before it reads a new resting height.
    /// </summary>
    const float Settled = 0.01f;

    static readonly DepthRules Rules = Locked with
    {
        Normal = new(RestFace, Bronze, Amber, drop: 2),
        Hover = new(HoverFace, Bronze, Amber, drop: 4, scale: 1.01f),
        Pressed = new(PressedFace, Bronze, Amber, drop: 1, scale: 0.98f),
        Timing = DepthTiming.AtOnce,
        Lock = DepthLock.UntilDrawn,
        Tint = Locked.Tint | TintRule.NoFade,
        Replaces =
        [
            "LudoMivelAAAHomeCardButtonFX", "LudoMivelAAAHomeMenuButtonFX", "LudoMivelAAAHomeDrawerItemFX",
            "LudoMivelAAAHomeHeroActionPressFx", "LudoMivelAAAButtonFX", nameof(LudoMivelAAAPanelInteractiveFX),
            nameof(LudoMivelCinematicButtonFX), nameof(LudoMivelButton3D), nameof(Button3D),
        ],
    };

    static readonly string[] ModeCards =
    [
        "ClassicCardButton", "EliteCardButton", "DuelCardButton", "ArenaCardButton", "DalasiCardButton",
        "GlobalCombatCardButton",
    ];

    bool isModeCard;
    /// <summary>
    /// The lift is the part of the box's Y that this control has added to restingY.
    /// </summary>
    float restingY, lift;

    public bool MoveModeCardsOnHover { get; set; } = true;
    public float ModeCardHoverLiftY { get; set; } = 7.5f;
    public float ModeCardMotionResponse { get; set; } = 24;

    [MayBeEmpty] public Graphic? ModeCornerGlow { get; set; }
    [MayBeEmpty] public Graphic? ModeCardTopGlow { get; set; }
    [MayBeEmpty] public Graphic? ModeCardBottomGlow { get; set; }

    public CardGlow Corner { get; set; } = new(Amber.WithAlpha(0.18f), Amber.WithAlpha(0.6f), Amber.WithAlpha(0.36f));
    public CardGlow Top { get; set; } = new(Bronze.WithAlpha(0.22f), Amber.WithAlpha(0.48f), Amber.WithAlpha(0.3f));
    public CardGlow Bottom { get; set; } = new(Amber.WithAlpha(0.12f), Amber.WithAlpha(0.38f), Amber.WithAlpha(0.24f));

    public bool ForceNamedGlowCanvasGroupsToOne { get; set; } = true;

    protected override void FindParts()
    {
        // Looked up even when the glows are already assigned, because finding either one marks a
        // mode card whatever the node's name. A corner glow alone does not.
        var (top, bottom) = (Named(nameof(ModeCardTopGlow)), Named(nameof(ModeCardBottomGlow)));
        ModeCornerGlow ??= Named(nameof(ModeCornerGlow));
        ModeCardTopGlow ??= top;
        ModeCardBottomGlow ??= bottom;
        isModeCard = ModeCards.Contains(Node.Name) || top is not null || bottom is not null;

        Graphic? Named(string name) => Node.MaybeBelow(name)?.Get<Graphic>();
    }

    protected override void Show(DepthState state, bool isNew)
    {
        base.Show(state, isNew);
        Light(ModeCornerGlow, Corner.Of(state));
        Light(ModeCardTopGlow, Top.Of(state));
        Light(ModeCardBottomGlow, Bottom.Of(state));
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!IsLocked || !isModeCard || !MoveModeCardsOnHover) return;
        // Only hover raises the card, so a press lets it sink again; a negative lift height counts
        // as 0.
        var wanted = State == DepthState.Hover ? Math.Max(ModeCardHoverLiftY, 0) : 0;
        var next = float.Lerp(lift, wanted, Approach.Share(ModeCardMotionResponse));
        Lift(MathF.Abs(wanted - next) < Settled ? wanted : next);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Drops the card at once instead of easing it down.
        Lift(0);
    }

    void Lift(float height)
    {
        // The resting height is read only while nothing is added, so a card moved at rest keeps
        // its new place. From Y 100, a lift of 7.5 gives 107.5; later steps still count from 100,
        // and Lift(0) returns there.
        if (lift == 0) restingY = Box.Position.Y;
        lift = height;
        Box.Position = Box.Position with { Y = restingY + lift };
    }

    void Light(Graphic? glow, Color color)
    {
        if (glow == null) return;
        glow.Color = color;
        // With the group at full alpha, the glow's strength comes from its colour alone, and the
        // glow takes no clicks meant for the card.
        if (ForceNamedGlowCanvasGroupsToOne && glow.Get<FadeGroup>() is { } group)
            (group.Alpha, group.Interactable, group.TakesHits) = (1, false, false);
    }
}
