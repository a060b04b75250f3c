namespace LudoMivel.Game;

/// <summary>Which press effect a control of a panel has.</summary>
public enum LudoMivelAAAPanelInteractiveFxKind { ListRow, ActionCard, Chip, PrimaryButton, IconButton }
