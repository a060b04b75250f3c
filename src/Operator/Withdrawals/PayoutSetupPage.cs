using LudoMivel.Game;
using static LudoMivel.Operator.DepositMethod;
using static LudoMivel.Operator.Pieces;

namespace LudoMivel.Operator;

/// <summary>The page on which a player adds payout accounts, removes them and chooses the default.</summary>
public sealed class PayoutSetupPage(HandOffs handOffs, PayoutMethods methods, PayoutAccounts accounts) : IArea
{
    const string Path = "/wallet/payout/setup/";

    /// <summary>An account as it was typed in the app. It waits here for its visit, never in an address.</summary>
    sealed record Draft(string Method, string Network, string Holder, string Number);

    public void Map(Desk desk)
    {
        desk.Post("wallet/payout/setup/create-session.php",
            ask => new { setup_url = handOffs.Issue(ask, Sites.Local.payment, Path, Typed(ask)) });
        handOffs.MapPage(desk, Path, visit => Show(visit, problem: ""), Send);
    }

    Reply Send(Visit visit)
    {
        var (ask, player) = (visit.Ask, visit.Player);
        var action = ask.OneOf("action", "save", "default", "remove");
        if (action == "save") return Save(visit);
        if (action == "remove") accounts.Remove(player, ask.Int("account"));
        else accounts.MakeDefault(player, accounts.WithId(player, ask.Int("account")).Id);
        return Reply.Redirect(visit.Here + "&list=1");
    }

    /// <summary>The page's subject; none when nothing was typed, or for a method that is closed.</summary>
    string Typed(Ask ask)
    {
        var (method, holder) = (ask.Text("payout_method"), ask.Text("account_name"));
        return methods.Of(ask.Player, method) is { IsOpen: true }
            ? Json.Write(new Draft(method, ask.Text("network"),
                holder[..Math.Min(holder.Length, PayoutAccounts.LongestName)], ask.Text("account_number")))
            : "";
    }

    Reply Save(Visit visit)
    {
        var (ask, player, tongue) = (visit.Ask, visit.Player, visit.Tongue);
        try
        {
            accounts.Add(player, accounts.Check(player, ask.Needed("add"), ask.Text("network"),
                ask.Text("holder", PayoutAccounts.LongestName), ask.Text("number"), tongue), tongue);
            return Reply.Redirect(visit.Here + "&list=1&saved=1");
        }
        catch (Refusal refusal)
        {
            return Show(visit, refusal.Message);
        }
    }

    Reply Show(Visit visit, string problem)
    {
        var (ask, tongue) = (visit.Ask, visit.Tongue);
        var draft = visit.Subject == "" || ask.Has("list") || ask.Has("add")
            ? new(ask.Text("add"), ask.Text("network"), ask.Text("holder"), ask.Text("number"))
            : Json.Read<Draft>(visit.Subject);
        return WebPage.Of(tongue, tongue.Say("Withdrawal accounts", "Comptes de retrait"),
            draft.Method == "" ? Overview(visit) : Entry(visit, draft, problem));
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
        return $"<section><h2>{account.Label}</h2><p><bdi>{account.Holder}</bdi>{mark}</p>{form}</section>";
    }

    /// <summary>What was typed before, here or in the app, comes filled in.</summary>
    Html Entry(Visit visit, Draft draft, string problem)
    {
        var (player, tongue, method) = (visit.Player, visit.Tongue, methods.Open(visit.Player, draft.Method).Name);
        var networks = methods.Networks(player, method);
        // One that we do not know is left for the player to choose.
        var network = draft.Network == "" ? networks[0] : methods.Network(player, method, draft.Network);
        var holder = draft.Holder != "" ? draft.Holder : method == Stablecoin ? PayoutMethods.Assets[0] : player.Name;
        var numberCaption = method switch
        {
            MobileMoney => tongue.Say("Mobile number", "Numéro de mobile"),
            BankTransfer => tongue.Say("Account number", "Numéro de compte"),
            _ => tongue.Say("Wallet address", "Adresse du portefeuille"),
        };
        var form = Form(
            Section.Hidden(new { add = method }),
            Html.Each(networks, each => Choice("network", each.Code, each.Name, chosen: each == network)),
            method == Stablecoin
                ? Coins(holder, tongue)
                : Field("holder", tongue.Say("Name on the account", "Nom du titulaire"), holder,
                    longest: PayoutAccounts.LongestName),
            Field("number", numberCaption, draft.Number),
            Button(tongue.Say("Save account", "Enregistrer le compte"), "save"));
        var note = Note(tongue.Say("This is a test set-up. No real money moves.",
            "Ceci est une configuration d'essai. Aucun argent réel ne circule."));
        return $"<h2>{Title(method, tongue)}</h2>{note}{Alert(problem)}{form}";
    }

    static Html Coins(string chosen, Tongue tongue) => $"""
        <h2>{tongue.Say("Coin", "Monnaie")}</h2>
        {Html.Each(PayoutMethods.Assets, asset => Choice("holder", asset, asset, chosen: asset == chosen))}
        """;
}
