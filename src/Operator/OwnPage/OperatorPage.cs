using System.Reflection;

namespace LudoMivel.Operator;

/// <summary>What a person at this machine sees and does: the sections of all areas, on one page.</summary>
public sealed class OperatorPage(Backend backend, OperatorOptions options, Sessions sessions, ILogger log) : IArea
{
    public const string Hello = "operator/hello";
    public const string Name = "LudoMivel operator";

    /// <summary>The release, and the commit it was built from.</summary>
    public static readonly string Version =
        typeof(OperatorPage).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    static readonly string Frame = Resource.Text("page.html");

    public void Map(Desk desk)
    {
        desk.Get(Hello, ask => new
        {
            name = Name,
            version = Version,
            data = options.DataId,
            knows_player = sessions.IsKnown(ask.Text("session")),
        }, Access.Public);
        desk.Get("/", _ => Reply.Page(Frame.Replace("<!-- sections -->", Sections().ToString())), Access.Operator);
    }

    Html Sections() => Html.Each(backend.Areas.SelectMany(SectionsOf),
        section => $"<section><h2>{section.Title}</h2>{section.Content}</section>");

    /// <summary>An area that fails takes only its own part of the page with it.</summary>
    Section[] SectionsOf(IArea area)
    {
        try
        {
            return [.. area.Sections()];
        }
        catch (Exception error)
        {
            log.LogError(error, "{Area} could not be shown", area.GetType().Name);
            return [new(area.GetType().Name, $"<p>This cannot be shown: {error.Message}</p>")];
        }
    }
}
