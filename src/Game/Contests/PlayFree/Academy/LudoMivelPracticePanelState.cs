namespace LudoMivel.Game;

/// <summary>The state that the Play Free panel shows.</summary>
public enum LudoMivelPracticePanelState { Loading, Available, Disabled, Error, Graduated }
