namespace LudoMivel.Game;

public enum LudoMivelPracticePanelState { Loading, Available, Disabled, Error, Graduated }
