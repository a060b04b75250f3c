namespace LudoMivel.Game;

/// <summary>Lifts and presses the hero or one of its slides.</summary>
[Single]
public sealed class LudoMivelAAAHomeHeroPressFX : LobbyPressEffect
{
    public LudoMivelAAAHomeHeroPressFX() => HoverLiftY = HomeDesign.HoverLift;

    [MayBeEmpty] public Box? PressTarget { get; set; }

    [MayBeEmpty] public Box? HoverRect { get; set; }

    /// <summary>Looks where the pointer is, so that buttons in front do not end the hover.</summary>
    public bool PollHoverFromRect { get; set; }

    protected override Box? Target => PressTarget ?? Node.MaybeChild("HeroBreathInner")?.Box ?? Box;

    protected override bool IsButtonLike => false;

    protected override bool FollowsHover => !PollHoverFromRect;

    protected override void OnUpdate()
    {
        if (!PollHoverFromRect || !Node.IsShown) return;
        var isInside = (HoverRect ?? Box).Holds(App.Input.Position);
        if (isInside != Hovered) Become(isInside, isInside && Pressed);
    }
}
