using Brimvale.Engine.Definitions;

namespace Brimvale.ScriptableVariables;

/// <summary>
/// A definition that is an event channel: those who refer to the same one can raise and hear it without knowing each other.
/// </summary>
public abstract class TemplateEvent : Definition
{
    public event Action? Event;

    public void Invoke() => Event?.Invoke();

    /// <summary>Raises the event by hand, for trying things out.</summary>
    public void Simulate() => Invoke();
}

public abstract class TemplateEvent<T> : Definition
{
    T _simulateValue;

    public event Action<T>? Event;

    public void Invoke(T value) => Event?.Invoke(value);

    public void Simulate() => Invoke(_simulateValue);
}

public abstract class TemplateEvent<T1, T2> : Definition
{
    T1 _simulateValue1;
    T2 _simulateValue2;

    public event Action<T1, T2>? Event;

    public void Invoke(T1 value1, T2 value2) => Event?.Invoke(value1, value2);

    public void Simulate() => Invoke(_simulateValue1, _simulateValue2);
}

public abstract class TemplateEvent<T1, T2, T3> : Definition
{
    T1 _simulateValue1;
    T2 _simulateValue2;
    T3 _simulateValue3;

    public event Action<T1, T2, T3>? Event;

    public void Invoke(T1 value1, T2 value2, T3 value3) => Event?.Invoke(value1, value2, value3);

    public void Simulate() => Invoke(_simulateValue1, _simulateValue2, _simulateValue3);
}
