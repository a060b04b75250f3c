namespace LudoMivel.Game;

/// <summary>The practice academy, as far as home asks it.</summary>
public interface IPracticeProgress
{
    /// <summary>Known to be graduated, or to have no game left.</summary>
    bool IsOver { get; }

    void RefreshNow();
}
