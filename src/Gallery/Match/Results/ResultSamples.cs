/*
 * Supplies the named sample results that the gallery scenes turn into entries. All pairs a name
 * with a function that builds the model, so nothing is built until a scene asks for it. Most live
 * samples go through Match with rows from Duel or Arena, and so through the same FromResultData
 * conversion; the others call their own model builders. Amounts, ranks and titles are typed by
 * hand, so the pieces of one sample have to be kept consistent.
 */
namespace LudoMivel.Gallery;

/// <summary>Results to look at: all ready models, and ends of matches as they are reported.</summary>
public static class ResultSamples
{
    /// <summary>
    /// The names become parts of scene names, such as "ResultGallery.LiveRefund", and the list page
    /// loads scenes by them; keep them unique, also against the preview states, whose enum names
    /// come first. A new preview state joins without a change here.
    /// </summary>
    public static readonly (string Name, Func<LudoMivelAAAResultPanelModel> Build)[] All =
    [
        .. from state in Enum.GetValues<LudoMivelAAAResultPreviewState>()
           select (state.ToString(),
               (Func<LudoMivelAAAResultPanelModel>)(() => LudoMivelAAAResultPanelAllModes.BuildPreview(state))),
        ("LiveDuelWin", () => Match("Victory", "You defeated your opponent", "Prize Won", "D 150", 1, Duel("D 150"))),
        ("LiveDuelLoss", () => Match("Defeat", "Better luck next round", "Reward", "D 0", 2, Duel("D 150"))),
        ("LiveFreeDuelWin", () => Match("Victory", "You defeated your opponent", "Reward", "D 0", 1, Duel("D 0"))),
        ("LiveArenaNaira", () => Match("Match Completed", "You finished 2nd place", "Prize Won", "₦12,500.50", 2,
            Arena("₦25,001", "₦12,500.50"))),
        ("LiveArenaDollar", () =>
            Match("Victory", "You finished 1st place", "Prize Won", "$1,250", 1, Arena("$1,250", "$625"))),
        ("LiveArenaFourth", () =>
            Match("Match Completed", "You finished 4th place", "Reward", "₦0", 4, Arena("₦25,001", "₦12,500.50"))),
        ("LiveRefund", () => Refund()),
        ("LivePending", () => LudoMivelAAAResultPanelModel.FromResultData(Pending(), 4711)),
        ("MivelCupRun", () => LudoMivelAAAResultPanelModel.FromTournamentRun("Mivel Cup", null, isGlobalCombat: false,
            842, "12", runsUsed: 2, runsAllowed: 8, scoreIsZero: false, isNewBest: false, eventEnded: false, null)),
        ("LiveFrench", () => French()),
        ("MrMivelWin", () => MrMivelSharedResult.Build(0, 141, 96, null, Art.Sprite("Avatars/mivel"))),
        ("MrMivelLoss", () => MrMivelSharedResult.Build(1, 96, 141, null, Art.Sprite("Avatars/mivel"))),
        ("MrMivelDraw", () => MrMivelSharedResult.Build(-1, 96, 96, null, Art.Sprite("Avatars/mivel"))),
    ];

    /// <summary>
    /// Nothing checks rank and prize against the rows. LiveArenaNaira, for example, passes rank 2
    /// and "₦12,500.50", which is also the amount Arena puts in its second row. The mode follows
    /// from the row count: Duel's two rows give "DUEL", Arena's four give "ARENA".
    /// </summary>
    static LudoMivelAAAResultPanelModel Match(string title, string subtitle, string label, string prize, int rank,
        List<Popup.ResultRowData> rows) =>
        LudoMivelAAAResultPanelModel.FromResultData(new()
        {
            title = title,
            subtitle = subtitle,
            prizeLabel = label,
            prizeValue = prize,
            roomCode = "lmd-90421",
            mode = rows.Count > 2 ? "ARENA" : "DUEL",
            localRank = rank,
            rankingRows = rows,
        }, 90421);

    /// <summary>
    /// The given prize goes to the first row whoever the local player is, so LiveDuelLoss passes "D
    /// 150" here but "D 0" as its own prize.
    /// </summary>
    static List<Popup.ResultRowData> Duel(string prize) =>
    [
        Row(1, "Fatou Jallow", "GM", 152, prize, "avatar_7"),
        Row(2, "Ebrima Ceesay", "SN", 122, "D 0", "avatar_3"),
    ];

    /// <summary>
    /// These rows hold the awkward input: a very long name, markup and an emoji, accented letters,
    /// a single letter, an empty country and an empty avatar. Keep them when changing the rows, or
    /// the views are no longer seen with such values.
    /// </summary>
    static List<Popup.ResultRowData> Arena(string first, string second) =>
    [
        Row(1, "Oluwaseun Adebayo-Ogunlesi van der Merwe", "NG", 166, first, "avatar_1"),
        Row(2, "<b>Aminata</b> 🦁", "GM", 138, second, "avatar_2"),
        Row(3, "Þórdís", "GB", 91, "0", ""),
        Row(4, "x", "", 77, "0", "avatar_9"),
    ];

    static Popup.ResultRowData Row(int rank, string name, string country, int score, string amount, string avatar) =>
        new()
        {
            rank = rank, playerName = name, countryCode = country, score = score,
            amountText = amount, avatarId = avatar,
        };

    /// <summary>
    /// Does not use Match, which has no way to set isRefund. The rows are those of a duel, with the
    /// refunded amount in the first.
    /// </summary>
    static LudoMivelAAAResultPanelModel Refund() => LudoMivelAAAResultPanelModel.FromResultData(new()
    {
        title = "Match Cancelled",
        subtitle = "Entry refunded because the match did not complete under valid conditions",
        prizeLabel = "Refund",
        prizeValue = "D 100",
        roomCode = "RYOOKATY",
        mode = "DUEL",
        isRefund = true,
        rankingRows = Duel("D 100"),
    }, 90423);

    /// <summary>
    /// Sets neither localRank nor rankingRows, so the view is also shown a result without a
    /// ranking. All converts this data with its own id.
    /// </summary>
    static Popup.ResultData Pending() => new()
    {
        title = "Result pending",
        subtitle = "Your match has ended. We’re confirming the result with the server. You can return Home and check "
            + "Game History while this finishes.",
        prizeLabel = "Settlement",
        prizeValue = "Processing",
        roomCode = "LMD-90424",
        mode = "MATCH",
    };

    /// <summary>Translated texts are longer.</summary>
    static LudoMivelAAAResultPanelModel French()
    {
        // The title stays "Victory" while the visible texts are replaced on the finished model.
        // The assignments must follow Match, because the conversion creates the model they
        // overwrite.
        var model = Match("Victory", "Vous avez battu votre adversaire et remportez la totalité de la cagnotte",
            "Montant remporté", "CFA 15,000", 1, Duel("CFA 15,000"));
        (model.PanelKicker, model.HeroEyebrow, model.HeroTitle) =
            ("Résultat du duel classique", "Le gagnant emporte tout", "Vous avez gagné !");
        (model.StatusPill, model.RankingTitle, model.PrimaryAction) =
            ("Crédité", "Classement définitif", "Rejouer une partie");
        // Assigned directly as well, since Match takes no money note.
        model.MoneyNote = "Le gagnant du duel emporte tout. Le gain est crédité sur votre solde retirable.";
        return model;
    }
}
