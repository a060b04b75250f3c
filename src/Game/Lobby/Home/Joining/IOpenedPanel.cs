namespace LudoMivel.Game;

/// <summary>A component on a panel of home that readies it and loads its data, once the opening has settled.</summary>
public interface IOpenedPanel
{
    void AfterOpen(PanelWish wish);
}
