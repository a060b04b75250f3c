using static LudoMivel.Game.ActivityPrototypeIcon;
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>The picture and the colour that stand for an outcome.</summary>
readonly record struct ResultEmblem(Kind Icon, Color Accent)
{
    static readonly Color Rose = Color.Hex("#F9AAB4");

    /// <summary>A plain sign that wants a face behind it.</summary>
    public bool IsSign => Icon == Kind.Info;

    public static ResultEmblem Of(LudoMivelAAAResultPanelModel model) => model.State switch
    {
        Victory or RunnerUp => new(model.IsTournament ? Kind.CupRun : Kind.PracticeVictory, ActivityPrototypeLayout.Gold),
        Draw => new(Kind.PracticeDraw, ActivityPrototypeLayout.Blue),
        Defeat => new(model.PanelKicker == ResultPageWords.HardPractice ? Kind.PracticeDefeat : Kind.MatchDefeat, Rose),
        Refund => new(Kind.MatchRefund, ActivityPrototypeLayout.Blue),
        _ => new(Kind.Info, ActivityPrototypeLayout.Gold),
    };
}
