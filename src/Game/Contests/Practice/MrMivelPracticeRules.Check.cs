/*
 * Plays short scripted matches through the same Roll, Move, Skip, EndTurn and Expire calls that a
 * real match uses, and compares the state after each with an expected pattern. Every scenario
 * starts from a new match, plain or built by At, so nothing carries over between them. A roll has
 * to come before CanMove or Move, because both need a waiting die. Hold throws at the first
 * mismatch, so the later scenarios then do not run.
 */
namespace LudoMivel.Game;

/// <summary>The rules try themselves on known positions each time the practice opens.</summary>
public sealed partial class MrMivelPracticeRules
{
    public static void Check()
    {
        var game = new MrMivelPracticeRules();
        game.Roll(2);
        Hold("legal start", game.CanMove(0));
        game.Move(0);
        Hold("step score and turn", game is { Human: [3, ..], HumanScores: [2, ..], Turn: 1 });

        // Two sixes take the token from 1 to 13 and keep the turn; the third ends it inside Roll,
        // so Die is back to 0 before any move.
        game = new();
        game.Roll(6);
        game.Move(0);
        game.Roll(6);
        game.Move(0);
        game.Roll(6);
        Hold("third six forfeits", game is { Turn: 1, Die: 0, Human: [13, ..] });

        // 55 + 2 reaches 57, and the 2 points become 4. The other tokens still stand on 1, so the
        // match goes on and the side keeps its turn.
        game = At(human: [55]);
        game.Roll(2);
        game.Move(0);
        Hold("finish doubles and bonus", game is { Human: [57, ..], HumanScores: [4, ..], Turn: 0 });

        game = At(human: [7], bot: [35], botScores: [20]);
        game.Roll(2);
        Hold("safe square", game.Move(0) == -1 && game is { Human: [9, ..], Bot: [35, ..], BotScores: [20, ..] });

        // Each side counts steps from its own start, so the human's 10 and the bot's 36 are one
        // cell.
        game = At(human: [7], bot: [36], botScores: [20]);
        game.Roll(3);
        Hold("capture and bonus", game.Move(0) == 0 && game is { Bot: [1, ..], BotScores: [0, ..], Turn: 0 });

        for (var size = 2; size <= 4; size++)
        {
            // The scores differ from token to token (20, 21, ...), so a reset or a swap within the
            // stack would show.
            int[] stack = [.. Enumerable.Repeat(36, size)];
            int[] scores = [.. Enumerable.Range(20, size)];
            game = At(human: [7], bot: stack, botScores: scores);
            game.Roll(3);
            Hold("human can land on enemy stack", game.CanMove(0));
            Hold("sharing gives no capture bonus", game.Move(0) == -1 && game is { Human: [10, ..], Turn: 1 });
            Hold("bot stack protected",
                game.Bot.AsSpan().StartsWith(stack) && game.BotScores.AsSpan().StartsWith(scores));

            scores = [.. Enumerable.Range(30, size)];
            game = At(human: stack, humanScores: scores, bot: [7]);
            // Turn has a private setter; this works because the checks belong to the same class.
            game.Turn = 1;
            game.Roll(3);
            Hold("bot can land on human stack", game.CanMove(0));
            Hold("bot sharing gives no capture bonus", game.Move(0) == -1 && game is { Bot: [10, ..], Turn: 0 });
            Hold("human stack protected",
                game.Human.AsSpan().StartsWith(stack) && game.HumanScores.AsSpan().StartsWith(scores));
        }

        game = At(human: [7], bot: [36, 36]);
        game.Roll(4);
        Hold("pass stack", game.CanMove(0));
        game.Move(0);
        Hold("passing preserves stack", game is { Human: [11, ..], Bot: [36, 36, ..] });

        // Skip itself ends the human's turn, so each EndTurn here passes the bot's turn. The third
        // Skip ends the match at once.
        game = new();
        game.Skip();
        game.EndTurn();
        game.Skip();
        game.EndTurn();
        game.Skip();
        Hold("three skips", game is { Ended: true, Winner: 1 });

        // Turns stand at 1 and 0 when the clock expires, so the match waits for the bot's turn. At
        // 1 and 1, scores (0 each) and steps (4 each) are equal, hence the draw.
        game = new();
        game.EndTurn();
        game.Expire();
        Hold("equal final turns", !game.Ended);
        game.EndTurn();
        Hold("draw after equal turns", game is { Ended: true, Winner: -1 });
    }

    /// <summary>A match with the given tokens in place; the tokens left out stand on their start.</summary>
    public static MrMivelPracticeRules At(int[]? human = null, int[]? bot = null, int[]? humanScores = null,
        int[]? botScores = null)
    {
        // The arrays are filled in place from index 0; one longer than four makes CopyTo throw.
        var game = new MrMivelPracticeRules();
        human?.CopyTo(game.Human, 0);
        bot?.CopyTo(game.Bot, 0);
        humanScores?.CopyTo(game.HumanScores, 0);
        botScores?.CopyTo(game.BotScores, 0);
        return game;
    }

    static void Hold(string name, bool holds)
    {
        if (!holds) throw new InvalidOperationException("Practice rules check failed: " + name);
    }
}
