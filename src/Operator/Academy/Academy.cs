using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A player's free Duels. It keeps no counters: they are read from the matches and from the ledger.</summary>
public sealed class Academy(Database database, Ledger ledger, Wallets wallets, AcademyRules rules) : IArea
{
    public const string RewardKind = "practice_reward", BonusKind = "graduate_bonus";

    public void Map(Desk desk) => desk.Get("home/get-practice-academy.php", ask => Describe(ask.Player));

    /// <summary>A match that was left and is not settled yet has used up its game all the same.</summary>
    public void Admit(Player player)
    {
        if (RecordOf(player).Begun >= rules.Games)
            throw new Refusal(403, "PRACTICE_COMPLETED", "Practice Academy completed.");
    }

    /// <summary>There is no free Duel left.</summary>
    public bool HasGraduated(Player player) => RecordOf(player).Played >= rules.Games;

    /// <summary>For the winner of a free match that is being settled. Answers what was paid.</summary>
    public decimal RewardWin(Match match, Player winner)
    {
        if (winner.IsHouse) return 0;
        var reward = rules.Amounts[winner.Currency].Reward;
        ledger.Move(new(RewardKind, $"{match.Id}", $"Practice match {match.Code} won"),
            Account.House(winner.Currency), Account.Withdrawable(winner), reward);
        return reward;
    }

    /// <summary>For a deposit that has just been booked.</summary>
    public void Reward(Player player, Deposit deposit)
    {
        if (BonusFor(player, deposit)?.On(deposit.Amount) is > 0 and var bonus)
            wallets.Give(new(BonusKind, $"{player.Id}", "Graduate bonus"), player, bonus);
    }

    /// <summary>For a deposit that is not booked yet, or for one that is begun now; the first that is paid has it.</summary>
    public DepositBonus? BonusFor(Player player, Deposit? deposit = null)
    {
        var bonus = rules.BonusIn(player.Currency);
        return HasBonus(player) || !HasGraduated(player) || database.One<bool>($"""
            SELECT count(*) FROM deposit WHERE player_id={player.Id} AND state={DepositState.Processing}
                AND amount>={bonus.Least} AND paid_at<{deposit?.PaidAt ?? DateTimeOffset.MaxValue}
            """) ? null : bonus;
    }

    object Describe(Player player)
    {
        var (record, amounts) = (RecordOf(player), rules.Amounts[player.Currency]);
        var left = Math.Max(0, rules.Games - record.Played);
        return new
        {
            practice = new
            {
                practice_visible = true,
                practice_enabled = left > 0,
                games_completed = record.Played,
                games_left = left,
                max_games = rules.Games,
                graduated = left == 0,
                wins = record.Won,
                earned_amount = ledger.Total(Account.Withdrawable(player), RewardKind),
                winner_reward_amount = amounts.Reward,
                reward_currency_code = player.Currency,
                first_deposit_bonus_percent = rules.BonusPercent,
                first_deposit_minimum = amounts.BonusFrom,
                first_deposit_bonus_most = rules.BonusIn(player.Currency).On(amounts.BonusUpTo),
                bonus_unlocked = left == 0,
                bonus_claimed = HasBonus(player),
                entry_fee_id = Template.Practice.EntryFeeId,
                entry_amount = Wallets.Exact(Template.Practice.Fee),
            },
        };
    }

    bool HasBonus(Player player) => ledger.IsBooked(BonusKind, $"{player.Id}");

    Record RecordOf(Player player) => database.One<Record>($"""
        SELECT count(*) AS begun, coalesce(sum(state='Settled'), 0) AS played, coalesce(sum(is_winner), 0) AS won
        FROM seat JOIN match ON match.id=match_id
        WHERE player_id={player.Id} AND template_id={Template.Practice.Id} AND state!='Cancelled'
        """)!;

    sealed record Record(int Begun, int Played, int Won);
}
