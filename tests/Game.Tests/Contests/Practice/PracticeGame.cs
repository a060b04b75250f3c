using static LudoMivel.Game.MrMivelDecisionEngineV3;

namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>Plays a whole practice match without a screen, on a clock of five seconds a roll.</summary>
internal static class PracticeGame
{
    public delegate int Player(MrMivelPracticeRules game, int[] own, int[] other, int[] ownScores, int[] otherScores,
        int seconds);

    public static readonly Player Expert = (game, own, other, ownScores, otherScores, seconds) =>
        ChooseExpertSnapshot(own, other, ownScores, otherScores, game.Die, seconds, game.Sixes);

    // Captures when it can, else moves any token.
    public static readonly Player Greedy = (game, own, other, ownScores, otherScores, seconds) =>
        Enumerable.Range(0, 4).Where(game.CanMove).MaxBy(token =>
        {
            var board = Snapshot(own, other, ownScores, otherScores);
            var outcome = ApplyMove(ref board, true, token, game.Die, BotSeat, HumanSeat);
            return outcome.CapturedToken >= 0 ? 4 : (token + seconds) % 4;
        });

    public static MrMivelPracticeRules Play(Random random, Player human, Player bot)
    {
        var game = new MrMivelPracticeRules();
        var seconds = 300;
        for (var roll = 0; !game.Ended; roll++, seconds -= 5)
        {
            Assert.True(roll < 400, "The match does not end.");
            if (seconds <= 0) game.Expire();
            game.Roll(random.Next(1, 7));
            if (game.Die == 0) continue;

            var token = game.Turn == 1
                ? bot(game, game.Bot, game.Human, game.BotScores, game.HumanScores, Math.Max(0, seconds))
                : human(game, game.Human, game.Bot, game.HumanScores, game.BotScores, Math.Max(0, seconds));
            Assert.True(game.CanMove(token), "A player with a legal move found none.");
            game.Move(token);
            Assert.True(game.Human.Concat(game.Bot).All(step => step is >= 1 and <= 57), "A token left the board.");
        }
        return game;
    }
}
