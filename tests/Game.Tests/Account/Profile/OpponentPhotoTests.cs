using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class OpponentPhotoTests
{
    [Fact]
    public void The_opponent_s_board_shows_a_new_name_and_photo()
    {
        using var road = new Road("Amie", "Ba");
        var backend = road.Backend.Host.Backend;
        var (desk, amie) = (backend.Get<Desk>(), backend.Get<Players>().WithId(road["Amie"].Id));
        desk.Answer(amie, "auth/profile/update_name.php", new() { ["display_name"] = "Amie C" });
        backend.Give(amie, ProfileScreenTests.Png());
        road.Match();
        road.Play();
        road.Pass(1);

        var seat = road.SeatOf(road["Amie"]).No;
        Assert.True(road["Ba"].Sees("Amie C"));
        Assert.Equal("Avatar", road["Ba"].Ask(() => LudoMatchState.Instance!.GetSeatAvatarSprite(seat)?.Name));
    }
}
