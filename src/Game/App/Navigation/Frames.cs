namespace LudoMivel.Game;

/// <summary>Waits for whole frames: a routine begun by a tap would else go on in the frame of that tap.</summary>
static class Frames
{
    public static Wait Pass(int count)
    {
        var until = App.Clock.Frame + count;
        return Wait.Until(() => App.Clock.Frame >= until);
    }
}
