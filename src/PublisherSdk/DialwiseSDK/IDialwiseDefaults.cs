namespace Zarnok.Dialwise.Core;

/// <summary>The only classes that a configuration may name, each as the item over which the answer is laid member by member.</summary>
public interface IDialwiseDefaults
{
    IEnumerable<object> GetBuiltInItems();
}
