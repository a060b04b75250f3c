namespace LudoMivel.Game;

/// <summary>The objects of an active-event reply; one that is not there is empty.</summary>
public sealed class CombatReply(ContestReply whole)
{
    public ContestReply Whole => whole;
    public ContestReply Event { get; } = whole["event data contest"].Object ?? whole;
    public ContestReply Card { get; } = whole["global_card home_card card_state card"].Object ?? ContestReply.Empty;
    public ContestReply Labels { get; } = whole["labels display ui_labels"].Object ?? ContestReply.Empty;
    public ContestReply Player { get; } = whole["player_state player user_state"].Object ?? ContestReply.Empty;
}
