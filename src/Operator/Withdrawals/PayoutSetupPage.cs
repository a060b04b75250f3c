using LudoMivel.Game;
using static LudoMivel.Operator.DepositMethod;
using static LudoMivel.Operator.Pieces;

namespace LudoMivel.Operator;

/// <summary>The page on which a player adds payout accounts, removes them and chooses the default.</summary>
public sealed class PayoutSetupPage(HandOffs handOffs, PayoutMethods methods, PayoutAccounts accounts) : IArea
{
    const string Path = "/wallet/payout/setup/";

    public void Map(Desk desk)
    {
        desk.Post("wallet/payout/setup/create-session.php",
            ask => new { setup_url = handOffs.Issue(ask, Sites.Local.payment, Path) });
        handOffs.MapPage(desk, Path, visit => Show(visit, problem: ""), Send);
    }

    Reply Send(Visit visit)
    {
        var (ask, player) = (visit.Ask, visit.Player);
        var action = ask.OneOf("action", "save", "default", "remove");
        if (action == "save") return Save(visit);
        if (action == "remove") accounts.Remove(player, ask.Int("account"));
        else accounts.MakeDefault(player, accounts.WithId(player, ask.Int("account")).Id);
        return Reply.Redirect(visit.Here);
    }

    Reply Save(Visit visit)
    {
        var (ask, player, tongue) = (visit.Ask, visit.Player, visit.Tongue);
        try
        {
            accounts.Add(player, accounts.Check(player, ask.Needed("add"), ask.Text("network"),
                ask.Text("holder", PayoutAccounts.LongestName), ask.Text("number"), tongue), tongue);
            return Reply.Redirect(visit.Here + "&saved=1");
        }
        catch (Refusal refusal)
        {
            return Show(visit, refusal.Message);
        }
    }

    Reply Show(Visit visit, string problem)
    {
        var (tongue, method) = (visit.Tongue, visit.Ask.Text("add"));
        return WebPage.Of(tongue, tongue.Say("Withdrawal accounts", "Comptes de retrait"),
            method == "" ? Overview(visit) : Entry(visit, methods.Open(visit.Player, method).Name, problem));
    }

    Html Overview(Visit visit)
    {
        var (player, tongue) = (visit.Player, visit.Tongue);
        var saved = Html.When(visit.Ask.Flag("saved"), $"""
            <aside role="status">{tongue.Say("Payout account saved.", "Compte de retrait enregistré.")}</aside>
            """);
        var ways = methods.OpenTo(player).ConvertAll(method => ($"{visit.Here}&add={method.Name}",
            Title(method.Name, tongue),
            tongue.Say("From ", "À partir de ") + Wallets.Label(method.Least, player.Currency)));
        var heading = ways.Count > 0
            ? tongue.Say("Add an account", "Ajouter un compte")
            : tongue.Say("Withdrawals are currently disabled.", "Les retraits sont actuellement désactivés.");
        return $"""
            {saved}<h2>{heading}</h2>{Menu(ways)}
            {Html.Each(accounts.Of(player), account => Card(account, tongue))}{BackToApp(tongue)}
            """;
    }

    static Html Card(PayoutAccount account, Tongue tongue)
    {
        var form = Form(
            Section.Hidden(new { account = account.Id }),
            Html.When(!account.IsDefault, QuietButton(tongue.Say("Make default", "Choisir par défaut"), "default")),
            QuietButton(tongue.Say("Remove", "Supprimer"), "remove"));
        var mark = account.IsDefault ? tongue.Say(" · Default", " · Par défaut") : "";
        return $"<section><h2>{account.Label}</h2><p>{account.Holder}{mark}</p>{form}</section>";
    }

    /// <summary>What was sent before comes back filled in.</summary>
    Html Entry(Visit visit, string method, string problem)
    {
        var (ask, tongue) = (visit.Ask, visit.Tongue);
        var networks = methods.Networks(visit.Player, method);
        var network = ask.TextOr("network", networks[0].Code);
        var holder = ask.TextOr("holder", method == Stablecoin ? PayoutMethods.Assets[0] : visit.Player.Name);
        var numberCaption = method switch
        {
            MobileMoney => tongue.Say("Mobile number", "Numéro de mobile"),
            BankTransfer => tongue.Say("Account number", "Numéro de compte"),
            _ => tongue.Say("Wallet address", "Adresse du portefeuille"),
        };
        var form = Form(
            Html.Each(networks, each => Choice("network", each.Code, each.Name, chosen: each.Code == network)),
            method == Stablecoin
                ? Coins(holder, tongue)
                : Field("holder", tongue.Say("Name on the account", "Nom du titulaire"), holder,
                    longest: PayoutAccounts.LongestName),
            Field("number", numberCaption, ask.Text("number")),
            Button(tongue.Say("Save account", "Enregistrer le compte"), "save"));
        var note = Note(tongue.Say("This is a test set-up. No real money moves.",
            "Ceci est une configuration d'essai. Aucun argent réel ne circule."));
        return $"<h2>{Title(method, tongue)}</h2>{Alert(problem)}{form}{note}";
    }

    static Html Coins(string chosen, Tongue tongue) => $"""
        <h2>{tongue.Say("Coin", "Monnaie")}</h2>
        {Html.Each(PayoutMethods.Assets, asset => Choice("holder", asset, asset, chosen: asset == chosen))}
        """;
}
