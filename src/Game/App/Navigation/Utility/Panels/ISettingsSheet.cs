namespace LudoMivel.Game;

/// <summary>The sheet on the settings panel, which closes its own pages first and then itself.</summary>
public interface ISettingsSheet
{
    void Close();
}
