namespace Zarnok.Dialwise.Core;

/// <summary>The remote configuration's items, by their class.</summary>
public interface IDialwiseItems
{
    List<T> GetItems<T>() where T : class;
}
