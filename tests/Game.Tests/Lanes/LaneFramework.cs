/*
 * Changes one step of xUnit's usual path: the framework hands out its own Executor, whose
 * RunTestCases starts a LaneRunner in place of the standard assembly runner.
 */
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace LudoMivel.Game.Tests;

/// <summary>Finds, filters and reports tests as usual, and has the <see cref="LaneRunner"/> run them.</summary>
public sealed class LaneFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        /// <summary>
        /// The overridden method returns void, so xUnit cannot await it and learns of the end
        /// through the messages sent to results. Awaiting inside keeps the runner from being
        /// disposed while lanes still work.
        /// </summary>
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> testCases, IMessageSink results,
            ITestFrameworkExecutionOptions options)
        {
            using var runner = new LaneRunner(TestAssembly, testCases, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }
}
