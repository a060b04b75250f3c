using static LudoMivel.Game.ActivityPrototypeIcon;
using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>The picture and the colour that stand for an outcome.</summary>
readonly record struct ResultEmblem(Kind Icon, Color Accent)
{
    static readonly Color Rose = Color.Hex("#F9AAB4");

    public static ResultEmblem Of(LudoMivelAAAResultPanelModel model, bool isCompact)
    {
        var isPractice = model.PanelKicker == ResultPageWords.HardPractice;
        var (large, small, accent) = model.State switch
        {
            Victory or RunnerUp => (Kind.PracticeVictory, Kind.Cup, ActivityPrototypeLayout.Gold),
            Draw => (Kind.PracticeDraw, Kind.People, ActivityPrototypeLayout.Blue),
            Defeat => (isPractice ? Kind.PracticeDefeat : Kind.MatchDefeat, Kind.Dice, Rose),
            Refund => (Kind.History, Kind.History, ActivityPrototypeLayout.Blue),
            _ => (Kind.Info, Kind.Info, ActivityPrototypeLayout.Gold),
        };
        return new(isCompact ? large : model.IsTournament ? Kind.Cup : small, accent);
    }
}
