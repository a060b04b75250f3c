namespace LudoMivel.Game;

public enum LudoMivelAAAPanelInteractiveFxKind { ListRow, ActionCard, Chip, PrimaryButton, IconButton }
