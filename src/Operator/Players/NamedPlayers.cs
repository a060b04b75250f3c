namespace LudoMivel.Operator;

/// <summary>The person at this machine makes players by naming them, signs them in and gives them money.</summary>
public sealed class NamedPlayers(
    Players players, Sessions sessions, Wallets wallets, Ledger ledger, Welcome welcome) : IArea
{
    const string SignInPath = "operator/sign-in";
    const string AddMoneyPath = "operator/add-money";

    public void Map(Desk desk)
    {
        desk.Post(SignInPath, SignIn, Access.Operator);
        desk.Post(AddMoneyPath, AddMoney, Access.Operator);
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Players",
            Section.Table(players.All(),
                ("Name", player => player.Name + (player.IsHouse ? " · house" : "")),
                ("Country", player => player.Country),
                ("Currency", player => player.Currency),
                ("Play", player => ledger.Balance(Account.Play(player))),
                ("Withdrawable", player => ledger.Balance(Account.Withdrawable(player))),
                ("Coins", player => (int)wallets.Coins(player)),
                ("", player => Html.When(!player.IsHouse, $"{Gift(player, 100)}{Gift(player, 1000)}"))),
            Section.Form("Add player", SignInPath,
                Section.Input("name", "New player"), Section.Choice("country_code", "GM", "NG", "SN")))
    ];

    static Html Gift(Player player, int amount) =>
        Section.Button($"+ {amount}", AddMoneyPath, new { player_id = player.Id, amount });

    /// <summary>Signs in a named player, made on first use with money to play.</summary>
    object SignIn(Ask ask)
    {
        var name = ask.Text("name");
        // One from before the rule still signs in.
        if (players.WithName(name) is null && Players.ProblemOf(name, Tongue.English) is { } problem)
            throw new Refusal(400, "INVALID_NAME", problem);
        players.MakeRoom(name);
        var code = ask.Text("country_code").ToUpperInvariant();
        var player = players.Named(name, code.Length == 2 && code.All(char.IsAsciiLetter) ? code : "GM");
        welcome.GiveMoney(player);
        return new
        {
            auth_token = sessions.Begin(player, ask.Text("device_id")),
            user_id = player.Id.ToString(),
            display_name = player.Name,
            country_code = player.Market,
            real_country_code = player.Country
        };
    }

    object AddMoney(Ask ask)
    {
        var player = players.Existing(ask.Int("player_id"));
        wallets.Give(new("deposit", $"{Guid.NewGuid():N}", "Deposit"), player, ask.Amount("amount"));
        return new { cash = wallets.Cash(player) };
    }
}
