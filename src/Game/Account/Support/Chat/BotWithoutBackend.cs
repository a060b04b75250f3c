namespace LudoMivel.Game;

/// <summary>What MivelBot can say where the app has no backend to ask.</summary>
static class BotWithoutBackend
{
    const string Otherwise = "I can help with that. You can open a ticket if this needs admin review.";

    static readonly (string Word, string Reply)[] Replies =
    [
        ("deposit", "For deposit issues, check if your payment reference is correct. If money left your account, open "
            + "a ticket with proof."),
        ("withdraw",
            "For withdrawals, I can help you confirm status, account details, or pending review."),
        ("match", "For match problems, include match ID, mode, entry fee, and what happened during gameplay."),
        ("reward",
            "For rewards, tell me if it is Daily Reward, referral, Local Cup, or Global Combat reward."),
    ];

    public static string BuildBotReply(string question) =>
        Array.Find(Replies, each => question.Contains(each.Word, StringComparison.OrdinalIgnoreCase)).Reply ?? Otherwise;
}
