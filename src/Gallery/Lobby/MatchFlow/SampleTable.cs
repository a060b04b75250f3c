/*
 * Fills the live roster of a mode with sample players and then has the presenter show the wanted
 * stage, so the sheet reads them as it would real ones.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Gallery;

/// <summary>Four made-up players, who sit down as the stages go by.</summary>
public static class SampleTable
{
    static readonly (string Name, string Country, string Avatar)[] People =
    [
        ("Awa Jallow", "GM", "avatar_6"), ("Chinedu", "NG", "avatar_9"), ("Omar Ndiaye", "SN", "avatar_3"),
        ("Kwame", "GH", ""),
    ];

    public static void Show(FlowMode mode, StageId stage)
    {
        // Half the seats are taken before Found and all from then on: with 4 seats, 2 during
        // Search and 4 at Found. This relies on the order of the stages in the enum, and People
        // can fill four seats at most.
        var seated = stage >= StageId.Found ? mode.Seats : mode.Seats / 2;
        // Cleared first, so that players of a stage shown earlier do not linger.
        LudoMivelAAAMatchFlowLiveRoster.Clear(mode);
        LudoMivelAAAMatchFlowLiveRoster.Capture(mode, new()
        {
            players =
            [
                .. People.Take(seated).Select((person, at) => new MatchmakingPlayerData
                {
                    user_id = $"90{at}",
                    display_name = person.Name,
                    country_code = person.Country,
                    avatar_id = person.Avatar,
                    seat_no = at + 1,
                    join_status = "joined",
                    is_local = at == 0,
                    is_ready = stage == StageId.Start || (stage == StageId.Sync && at == 0),
                }),
            ],
        });
        LudoMivelAAAMatchFlowPresenter.ShowStage(mode, stage, mode.IsSolo ? "Free" : "D 100",
            stage switch { StageId.Start => "3", StageId.Refund => "Cancelling...", _ => "" });
    }
}
