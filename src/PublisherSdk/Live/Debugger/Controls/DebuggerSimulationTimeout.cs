/*
 * Lets a tester type a timeout into the ConfigLoader, which holds it; Construct must supply the
 * loader before OnStarted reads it.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Core;

namespace Zarnok.Live.Debugger;

/// <summary>Sets how long a download may take while cohorts are simulated, for this run.</summary>
public sealed class DebuggerSimulationTimeout : Component
{
    TextField timeoutInputField;

    ConfigLoader _loader;

    protected override void OnStarted()
    {
        timeoutInputField.Placeholder?.Value = $"{new ConfigResponse().currentTimeoutInMilliseconds}";
        // 0 means that nothing was set, so the field is left alone and the placeholder shows the
        // default of a new ConfigResponse.
        if (_loader.SimulationTimeout != 0) timeoutInputField.Value = $"{_loader.SimulationTimeout}";
        timeoutInputField.Changed += OnChanged;
    }

    void Construct(ConfigLoader loader) => _loader = loader;

    void OnChanged(string text)
    {
        // Text that isn't a whole number, empty text too, leaves the last timeout in force.
        if (int.TryParse(text, out var timeout)) _loader.SimulationTimeout = timeout;
        else Log.Error("Invalid input. Please enter a valid integer.");
    }
}
