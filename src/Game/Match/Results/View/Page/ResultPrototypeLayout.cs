namespace LudoMivel.Game;

/// <summary>
/// The result page that players see. Matches get a large picture and their standings; solo runs and results that are
/// not settled yet also get a table of details.
/// </summary>
public sealed partial class ResultPrototypeLayout : ResultLook
{
    public static readonly Color ResultText = Color.Hex("#F8FBFF"), ResultSecondary = Color.Hex("#C8DBEF");

    LudoMivelAAAResultPanelModel? previous;
    bool isPreview;

    /// <summary>The lists of what is placed, set and raised by measure.</summary>
    public required PrototypePage Page { get; init; }

    /// <summary>The part of the page that no notch covers.</summary>
    public required Box Safe { get; init; }

    public required Graphic Background { get; init; }
    public required ScrollView Scroll { get; init; }

    public required Box Header { get; init; }
    public required Label Heading { get; init; }
    public required Label Caption { get; init; }
    public required Button Support { get; init; }

    public required ResultHeroCard Hero { get; init; }

    public required ResultSection Standings { get; init; }
    public required IReadOnlyList<ResultViewRow> Rows { get; init; }

    public required ResultSection Details { get; init; }
    public required IReadOnlyList<ResultViewDetail> DetailRows { get; init; }

    public required Box Note { get; init; }
    public required Label NoteText { get; init; }

    /// <summary>Lets the content fade out towards the buttons.</summary>
    public required Box Footer { get; init; }

    public required Box Actions { get; init; }
    public required Label PrimaryLabel { get; init; }
    public required Label HomeLabel { get; init; }

    public bool ReduceMotion { get; set; }

    /// <summary>The layout of the result page that an object is on.</summary>
    public static ResultPrototypeLayout? For(Node? node) =>
        node?.GetAbove<ResultReferenceView>(inactive: true)?.Look as ResultPrototypeLayout;

    public static bool Owns(Node? node) => For(node) is not null || MivelCupLeaderboardLayout.For(node) is not null;

    public Font FontFor(Label text)
    {
        foreach (var type in Page.Types)
            if (type.Text == text) return ActivityPrototypeLayout.FontOf(type.Weight);
        return Font.Regular;
    }

    public override void Reset()
    {
        previous = null;
        Hero.Fireworks.Celebrates = false;
    }
}
