using LudoMivel.Desktop;
using LudoMivel.Engine;

ConsoleLog.Start();
if (args is ["--register-links"]) return LinkRegistration.Register();
if (args.Contains("--help") || args.Contains("-h")) return MessageBox.End(0, Options.Usage);
if (Options.Read(args, out var problem) is { } options)
    return options.Shot is null ? Player.Play(options) : Photographer.Take(options);
Console.Error.WriteLine($"{Options.Usage}\n");
return MessageBox.End(2, problem);
