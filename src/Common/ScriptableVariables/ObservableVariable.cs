namespace Brimvale.ScriptableVariables;

/// <summary>A value that tells its listeners when it becomes a different one.</summary>
public sealed class ObservableVariable<T>(T value = default!)
{
    T _value = value;

    public event Action? OnValueChanged;

    public T Value
    {
        get => _value;
        set
        {
            var isSame = EqualityComparer<T>.Default.Equals(_value, value);
            _value = value;
            if (!isSame) OnValueChanged?.Invoke();
        }
    }

    public static implicit operator T(ObservableVariable<T> variable) => variable.Value;

    public override string ToString() => _value?.ToString() ?? "";
}
