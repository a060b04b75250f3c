namespace LudoMivel.Game;

/// <summary>A card to choose from, whose raised surface follows the colours of its state.</summary>
public interface IRaisedCard
{
    Picture? Background { get; }

    Outline? SelectionOutline { get; }

    Color NormalBorder { get; }
}
