namespace LudoMivel.Engine;

/// <summary>
/// Lets pointers reach what is drawn on the canvas beside it. Every canvas needs its own, inner ones too.
/// </summary>
[Single, Needs(typeof(Canvas))]
public sealed class HitTester : Component;
