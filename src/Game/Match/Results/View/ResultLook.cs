namespace LudoMivel.Game;

/// <summary>A page that the result view can show a result on.</summary>
public abstract class ResultLook
{
    public required Button Home { get; init; }

    public required Button Primary { get; init; }

    /// <summary>Writes everything that the result says. Called ten times a second.</summary>
    public abstract void Paint(
        ResultReferenceView view, LudoMivelAAAResultPanelModel model, bool isCup, bool isPreview);

    /// <summary>Moves what moves, every frame.</summary>
    public virtual void Tick() { }

    /// <summary>The page is out of sight: it begins anew with whatever it shows next.</summary>
    public virtual void Reset() { }
}
