namespace LudoMivel.Game;

/// <summary>The scrolling part of a mode's page.</summary>
public abstract class GameModeForm
{
    public required Box Hero { get; init; }
    public required Box EntrySection { get; init; }
    public required Box Details { get; init; }
    public required Box Extra { get; init; }
    public required Box Rules { get; init; }

    public abstract void WriteNote(Label note);

    /// <summary>Writes and places its parts, and answers its height in the prototype's pixels.</summary>
    public abstract float Place(float unit);

    public virtual void Paint(HomePrototypeLayout.Control control) => control.Paint();
}
