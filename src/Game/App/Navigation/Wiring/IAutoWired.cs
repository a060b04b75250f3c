namespace LudoMivel.Game;

/// <summary>A contest's binder, which finds its services when the home system has put it in place.</summary>
public interface IAutoWired
{
    void AutoWire();
}
