/*
 * Photographs the live screens that the arguments pick and builds the sheet from those pictures,
 * or with --readme alone makes only the README's picture. Paths are relative to the working
 * directory.
 */
using LudoMivel.Tour;

const string Usage = """
    dotnet run -c Release --project tools/Tour                   every live screen, into out/tour
    dotnet run -c Release --project tools/Tour -- WORD...        only those with one of these words in their name
    dotnet run -c Release --project tools/Tour -- --readme       docs/screens.png
    """;

if (args is ["--readme"])
{
    Showcase.Write(Path.Combine("docs", "screens.png"));
    return 0;
}

var screens = LiveScreens.With(args);
if (screens is [])
{
    Console.Error.WriteLine(Usage);
    return 2;
}

var (pictures, sheet) = (Path.Combine("out", "tour", "screens"), Path.Combine("out", "tour", "sheet.jpg"));
var faults = Photographer.Take(screens, pictures);
ContactSheet.Write(screens, pictures, sheet);
Console.WriteLine($"Wrote {sheet}, and the single pictures into {pictures}");
// A fault gives 1 although the pictures and the sheet are written; 2 is kept for words that match
// no screen.
return faults == 0 ? 0 : 1;
