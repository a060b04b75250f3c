namespace LudoMivel.Game.Legacy;

/// <summary>Puts its rectangle on the safe part of the screen whenever the screen changes.</summary>
[Single]
public sealed class LWSafeArea : SafeAnchors;
