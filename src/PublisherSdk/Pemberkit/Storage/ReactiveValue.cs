/*
 * Holds a value and calls its subscribers after storing a new one, but stays silent when the new
 * one equals the old.
 */
namespace Zarnok.Internal;

public sealed class ReactiveValue<T>(T initial)
{
    public event Action<T>? OnValueChanged;

    public T Value
    {
        get;
        set
        {
            if (EqualityComparer<T>.Default.Equals(field, value)) return;
            field = value;
            OnValueChanged?.Invoke(value);
        }
    } = initial;
}
