/*
 * Places the seats of the matching page by shares of their parent. Apply first gives each row its
 * share of the page, then takes the share of every part within the row from Places, which has one
 * set of numbers for four seats and one for two. It keeps no state, and each call sets visibility,
 * places and alignment for either case, so a view can change between them by another call.
 */
using static LudoMivel.Game.MatchflowReferenceView;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The seats of the matching page, placed by shares. <see cref="MatchFlowPrototypeLayout"/> replaced it; shown in
/// "Legacy.MatchFlow.Shares".
/// </summary>
static class MatchflowSharesLayout
{
    // Left, bottom, width and height within a row: with four seats, and with two.
    static readonly (Func<MatchflowSeat, Box> Part, Vector4 Arena, Vector4 Duel)[] Places =
    [
        (seat => seat.Name.Box, new(0.04f, 0.34f, 0.92f, 0.17f), new(0.32f, 0.51f, 0.62f, 0.23f)),
        (seat => seat.Subtitle.Box, new(0.05f, 0.19f, 0.9f, 0.13f), new(0.32f, 0.1f, 0.32f, 0.17f)),
        (seat => seat.BadgeFace.Box, new(0.05f, 0.045f, 0.9f, 0.13f), new(0.65f, 0.08f, 0.3f, 0.18f)),
        (seat => seat.Avatar.Box, new(0.27f, 0.54f, 0.46f, 0.39f), new(0.035f, 0.25f, 0.24f, 0.55f)),
        (seat => seat.Ring.Box, new(0.252f, 0.525f, 0.496f, 0.42f), new(0.017f, 0.235f, 0.276f, 0.58f)),
        (seat => seat.Country.Box, new(0.29f, 0.2f, 0.65f, 0.12f), new(0.41f, 0.29f, 0.53f, 0.17f)),
        (seat => seat.Flag.Box.Parent!, new(0.11f, 0.21f, 0.14f, 0.1f), new(0.32f, 0.3f, 0.07f, 0.14f)),
    ];

    public static void Apply(MatchflowReferenceView view, bool arena)
    {
        view.Versus.Node.Active = !arena;
        foreach (var (index, seat) in view.Seats.Index())
        {
            seat.Row.Active = arena || index < 2;
            // Shares count from the bottom, so later rows subtract. Four seats stand two by two:
            // index 3 lands at 0.055 + 0.455 = 0.51 from the left and 0.39 - 0.23 = 0.16 from the
            // bottom. Two seats stack, the second at 0.185.
            if (arena) Put(seat.Row.Box, 0.055f + 0.455f * (index % 2), 0.39f - 0.23f * (index / 2), 0.435f, 0.215f);
            else Put(seat.Row.Box, 0.06f, 0.425f - 0.24f * index, 0.88f, 0.195f);
            foreach (var (part, ofFour, ofTwo) in Places)
            {
                var place = arena ? ofFour : ofTwo;
                Put(part(seat), place.X, place.Y, place.Z, place.W);
            }
            seat.Name.Align = seat.Subtitle.Align = arena ? TextAlign.Center : TextAlign.Left;
            seat.Badge.Align = arena ? TextAlign.Center : TextAlign.Right;
        }
    }
}
