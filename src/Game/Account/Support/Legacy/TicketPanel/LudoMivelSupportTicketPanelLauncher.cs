namespace LudoMivel.Game.Legacy;

/// <summary>The launcher under its second name; shown in "Legacy.Support.TicketPanel".</summary>
public sealed class LudoMivelSupportTicketPanelLauncher : LudoMivelSupportTicketLauncher;
