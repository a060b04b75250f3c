/*
 * Finds the network of the typed number by asking the backend, with a local guess by prefix when
 * the request fails. Typing restarts a countdown that ends in AutoDetect, and the answer goes
 * through Detected, which selects the operator and sets the status. The remembered digits keep
 * automatic runs from repeating a question or overriding the player's choice, and the counter with
 * the request body tells a late answer from a current one.
 */
using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;

namespace LudoMivel.Game;

// Chooses the network for the number typed. Only an answer about the latest number counts.
public sealed partial class LudoMivelReloadlyTopupPanelController
{
    const float AutoDetectDebounceSeconds = 1.25f;
    const string NotDetected = "Could not detect operator. Select manually.";

    Routine? autoDetect;
    /// <summary>
    /// The digits last asked about and last guessed for. Empty means that the next automatic run
    /// may ask or guess again.
    /// </summary>
    string lastDetectDigits = "", lastGuessDigits = "";

    /// <summary>The number, perhaps not complete yet, for which the player chose the network.</summary>
    string? chosenFor;
    /// <summary>
    /// Numbers the requests, so that of two under way only the later one is heard.
    /// </summary>
    int detections;

    public void AutoDetect(bool manual)
    {
        Stop(autoDetect);
        var digits = DigitsOnly(Phone);
        // Without operators there is nothing to select. A manual request passes the other two
        // checks, so the player can repeat a detection or replace a choice.
        if (Operators is [] || (!manual && (digits == lastDetectDigits || digits == chosenFor))) return;
        if (digits.Length < MinPhoneDigits)
        {
            if (manual) SetStatus("Enter phone number before detecting operator.", warning: true);
            return;
        }
        // Set before the answer arrives, so the same number is not asked about twice meanwhile.
        lastDetectDigits = digits;
        if (manual) SetStatus("Detecting operator with Reloadly...");
        var (asked, body) = (++detections, DetectionBody);
        Client?.PostJson(Root + "detect-operator.php", body, result =>
        {
            // The body is built anew for the comparison, so a change of country, product or number
            // also makes the answer stale. An automatic answer gives way if the player has chosen
            // a network for this number since.
            if (IsDestroyed || asked != detections || body != DetectionBody || (!manual && digits == chosenFor)) return;
            var reply = ReplyRow.Of(result.Body);
            if (!result.Success)
            {
                // A failed request has answered nothing, so the number may be asked about again.
                lastDetectDigits = "";
                // A choice that came before its number stands against a mere guess.
                if (!manual && chosenFor is { Length: < MinPhoneDigits }) chosenFor = digits;
                else if (manual || digits != lastGuessDigits) GuessByPrefix(digits, manual);
            }
            else if (reply.Flag("success") && reply.Flag("detected"))
                Detected(
                    [.. ((string[])["matched_", "", "detected_", "raw_"])
                        .Select(kind => reply.Whole(kind + "operator_id"))],
                    [.. ((string[])["matched_", "", "detected_"]).Select(kind => reply.Text(kind + "operator_name")),
                        reply.Text("brand")],
                    tellsFailure: true, " Select manually.");
            else if (manual) SetStatus(reply.Message.Or(NotDetected), warning: true);
        });
    }

    public void AutoDetectFromInspector()
    {
        Install();
        AutoDetect(manual: true);
    }

    /// <summary>The line is back: a number that could not be asked about is asked about now.</summary>
    protected override void Quoted(DigitalQuote quote) => AutoDetect(manual: false);

    string DetectionBody => OrderBody.Write(
        ("country_iso", countryIso), ("country_code", countryIso), ("product_type", Mode), ("phone_number", Phone));

    /// <summary>
    /// An automatic guess that matches no operator stays silent, while a manual one reports it.
    /// </summary>
    void GuessByPrefix(string digits, bool manual)
    {
        lastGuessDigits = digits;
        var brand = PhoneNetworks.DetectBrand(countryIso, digits, Operators.Select(it => it.Name));
        Detected([], [brand], manual, advice: "");
    }

    void ChooseOperator(OperatorDto network)
    {
        // Stored even for an unfinished number. Further typing makes the digits differ, so
        // detection may run again for the full number.
        chosenFor = DigitsOnly(Phone);
        // It may still name the network that was detected.
        SetStatus(Prompt);
        SelectOperator(network);
    }

    /// <summary>
    /// Resets the selection together with the memory of past detections, so that the same number
    /// can be detected afresh.
    /// </summary>
    void ForgetOperator() =>
        (operatorId, packageIndex, lastDetectDigits, lastGuessDigits, chosenFor) = (0, 0, "", "", null);

    void PhoneChanged()
    {
        FormChanged();
        ScheduleAutoDetect();
    }

    void ScheduleAutoDetect()
    {
        // Each change of the number starts the wait again, so only a pause of 1.25 seconds leads
        // to a request.
        Stop(autoDetect);
        if (IsActiveAndEnabled) autoDetect = Run(DetectSoon());
    }

    IEnumerator DetectSoon()
    {
        yield return Wait.RealSeconds(AutoDetectDebounceSeconds);
        // Cleared first because AutoDetect stops the routine held here, which would be this very
        // one.
        autoDetect = null;
        AutoDetect(manual: false);
    }

    void Detected(int[] ids, string[] names, bool tellsFailure, string advice)
    {
        // Used for the message only. It is the name the answer gave first and can differ from the
        // name of the operator found.
        var name = names.FirstOrDefault(it => it != "");
        // Ids are tried before names, each in the order given, so a brand match counts only when
        // no id is on offer.
        var found = ids.SelectMany(id => Operators.Where(it => it.Id == id))
            .Concat(names.SelectMany(brand => Operators.Where(it => PhoneNetworks.IsBrandOf(brand, it.Name))))
            .FirstOrDefault();
        if (found is not null)
        {
            SelectOperator(found);
            SetStatus($"Detected {name ?? "operator"}.");
        }
        else if (tellsFailure)
            SetStatus(name is null ? NotDetected
                : $"Detected {name}, but it is not available for {(IsData ? "Data" : "Airtime")}.{advice}",
                    warning: true);
    }
}
