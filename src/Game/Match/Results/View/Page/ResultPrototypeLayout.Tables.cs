/*
 * Fills the two tables from the model, reusing the fixed rows that the page was built with.
 * PaintStandings shows players of a match through PaintRow; PaintDetails lists names and values
 * for runs and for matches still processing. Both hide the rows they do not need, and Place later
 * counts only the active ones.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

// The standings, and the details of runs and of results that are not settled.
public sealed partial class ResultPrototypeLayout
{
    static readonly Color ownFrame = Color.Hex("#C4A35E"), otherFrame = Color.Hex("#496984");

    void PaintStandings(LudoMivelAAAResultPanelModel model, ResultPageWords words, bool isPractice)
    {
        var hasRows = model is { IsTournament: false, State: not Refund };
        // Runs and refunds have no standings. Otherwise the shorter list decides, so neither index
        // can run past its end.
        var count = hasRows ? Math.Min(model.RankRows.Count, Rows.Count) : 0;
        Standings.Title.Text = words.StandingsTitle;
        Standings.Box.Node.Active = count > 0;
        for (var i = 0; i < Rows.Count; i++)
        {
            Rows[i].Node.Active = i < count;
            if (i < count) PaintRow(Rows[i], model.RankRows[i], model, isPractice);
        }
    }

    void PaintRow(
        ResultViewRow row, LudoMivelAAAResultRankRow line, LudoMivelAAAResultPanelModel model, bool isPractice)
    {
        // The sign is cut off before parsing, so "#1" gives 1. A rank that is no number leaves 0
        // and cannot mark a row as one's own.
        var isNumber = int.TryParse(line.Rank.AsSpan().TrimStart('#'), CultureInfo.InvariantCulture, out var rank);
        // Practice knows the player by the name "You", other matches by rank. Asking for at least
        // 1 keeps a rank of 0 from matching a LocalRank of 0.
        var isOwn = isPractice ? line.PlayerName == "You" : isNumber && rank >= 1 && rank == model.LocalRank;
        row.Number.Text = line.Rank;
        row.Name.ShowName(line.PlayerName);
        row.Score.Text = line.Score;
        // The flag is applied first, because its texture decides the subtitle. With a flag,
        // "India|Level 5" becomes "Level 5"; without a bar, IndexOf gives -1 and the whole text
        // stays.
        ResultCountryFlags.Apply(row.Flag, line.CountryCode);
        // Where there is a flag, the country's name only takes the room of the rest.
        var subtitle = row.Flag.Texture is null ? line.Subtitle : line.Subtitle[(line.Subtitle.IndexOf('|') + 1)..];
        row.Subtitle.Text = subtitle.Or((isPractice, isOwn) switch
        {
            (true, true) => "Your score",
            (true, false) => "AI opponent",
            (false, true) => "You",
            _ => "Player",
        });
        row.Initials.Text = line.Initials.Or(FirstLetter(line.PlayerName));
        row.Number.Node.Active = isCompact;
        row.Number.Color = rank == 1 ? ActivityPrototypeLayout.Gold : ResultSecondary;
        row.Name.Color = isOwn && isCompact ? ActivityPrototypeLayout.Gold : ResultText;
        // One's own score is gold in any practice, but in other matches only after a win or as
        // runner-up.
        row.Score.Color = isOwn && (isPractice || model.State is Victory or RunnerUp)
            ? ActivityPrototypeLayout.Gold
            : ResultText;
        row.AvatarFace.PrototypeRim = isOwn && isCompact ? ownFrame : otherFrame;
        // A portrait already in the line goes before one found by id. The loader gets the initials
        // and the address as well.
        var portrait = line.Avatar ?? LudoMivelAAAResultPanelUiFactory.LoadResultAvatarSpriteFromId(line.AvatarId);
        LudoMivelAAAResultRankAvatarUrlLoader.Bind(row.Avatar, row.Initials, portrait, line.AvatarUrl);
    }

    void PaintDetails(LudoMivelAAAResultPanelModel model, bool isCup, MivelCupResponse? cup)
    {
        Details.Box.Node.Active = !isCompact;
        if (isCompact) return;
        Details.Title.Text = model.IsTournament ? "Run details" : "Match details";
        // Set below raises this, so it is both the next free row and the number of rows to show.
        var filled = 0;
        if (isCup)
        {
            Set("Score", model.Score);
            // The cup's answer goes before the model's rank: 12 reads "#12", and 0 or less
            // "Unranked". The model's rank is used only while there is no cup.
            Set("Current rank", cup is null ? model.Rank : cup.my_rank > 0 ? $"#{cup.my_rank}" : "Unranked");
            Set("Tournament", model.PanelTitle);
            Set("Status", model.EventStatus);
            Set("Attempts used", model.Runs);
        }
        else
        {
            // The buttons say what comes next, and the place may have arrived after the summary was written.
            foreach (var row in model.SummaryRows)
                if (row.Label is not ("Next Step" or "Final Rank")) Set(row.Label, row.Value);
            // Comes after the summary, so it only appears if a row is still free. A rank of "--"
            // is left out.
            if (model is { IsTournament: true, Rank: not "--" })
                Set(model.EventStatus == "Ended" ? "Final Rank" : "Current rank", model.Rank);
        }
        // A model that yields no rows still gets two, so the card is not empty.
        if (filled == 0)
        {
            Set("Result", model.HeroTitle);
            Set("Status", model.StatusPill);
        }
        for (var i = 0; i < DetailRows.Count; i++) DetailRows[i].Node.Active = i < filled;

        void Set(string name, string value)
        {
            // A blank name uses up no row, and lines beyond the last row are dropped. A blank
            // value still gets its row, with a dash.
            if (filled == DetailRows.Count || name.IsBlank()) return;
            DetailRows[filled].Name.Text = name;
            DetailRows[filled].Value.Text = value.Or("—");
            filled++;
        }
    }

    /// <summary>
    /// Takes a whole text element, not a char, so an emoji or a letter with a combining accent is
    /// not cut apart.
    /// </summary>
    static string FirstLetter(string name) =>
        name.IsBlank() ? "?" : StringInfo.GetNextTextElement(name.Trim()).ToUpperInvariant();
}
