using LudoMivel.Bench;

if (args.Length == 0 || args.Contains("practice")) PracticeSearch.Run();
