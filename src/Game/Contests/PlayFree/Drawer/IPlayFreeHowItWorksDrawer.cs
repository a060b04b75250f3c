namespace LudoMivel.Game;

/// <summary>A card that folds, as its layout asks it.</summary>
public interface IPlayFreeHowItWorksDrawer
{
    bool IsExpanded { get; }
}
