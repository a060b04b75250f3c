namespace LudoMivel.Game;

/// <summary>Waits counted in frames of the clock; a routine begun by a tap is otherwise resumed in that frame.</summary>
static class Frames
{
    public static Wait Pass(int count)
    {
        var until = App.Clock.Frame + count;
        return Wait.Until(() => App.Clock.Frame >= until);
    }
}
