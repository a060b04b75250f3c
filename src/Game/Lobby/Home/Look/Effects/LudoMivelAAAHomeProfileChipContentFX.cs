namespace LudoMivel.Game;

/// <summary>Moves what the profile chip shows, while the chip itself stays under the finger.</summary>
[Single]
public sealed class LudoMivelAAAHomeProfileChipContentFX : LobbyPressEffect
{
    public LudoMivelAAAHomeProfileChipContentFX() => HoverLiftY = HomeDesign.HoverLift;

    [MayBeEmpty] public Box? MotionTarget { get; set; }

    protected override Box? Target => MotionTarget ?? Node.MaybeChild("ProfileChipContent")?.Box;
}
