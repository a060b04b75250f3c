using LudoMivel.Operator;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

var options = new OperatorOptions
{
    DataFolder = Option("--data") ?? OperatorOptions.UserFolder,
    Port = ushort.TryParse(Option("--port"), out var port) ? port : OperatorOptions.DefaultPort
};
try
{
    await using var host = await OperatorHost.StartAsync(options);
    Console.WriteLine($"The operator answers at {host.Address}. Ctrl+C ends it.");
    await Task.Delay(Timeout.Infinite);
}
catch (CannotStart error)
{
    Console.Error.WriteLine($"The operator cannot start. {error.Message}");
}
return 1;
