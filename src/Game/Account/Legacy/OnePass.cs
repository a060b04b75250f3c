namespace LudoMivel.Game.Legacy;

/// <summary>Keeps a layout pass from being started again by the size changes that it causes.</summary>
sealed class OnePass
{
    bool applying;

    public void Run(Action pass)
    {
        if (applying) return;
        applying = true;
        try
        {
            pass();
        }
        finally
        {
            applying = false;
        }
    }
}
