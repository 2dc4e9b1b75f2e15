namespace Brimvale.Engine.Templates;

enum DataKind { Null, Text, List, Record, Element }

/// <summary>A piece of an XML or JSON file that knows where it was written, so that both formats fill fields the same way.</summary>
sealed record DataNode(string File, int Line, string Name, DataKind Kind, string? Text, IReadOnlyList<DataNode> Children)
{
    public IEnumerable<DataNode> Attributes => Children.Where(child => child.Kind != DataKind.Element);
    public IEnumerable<DataNode> Elements => Children.Where(child => child.Kind == DataKind.Element);

    public DataNode? this[string name] => Attributes.FirstOrDefault(child => child.Name == name);

    public DataNode WithText(string text) => this with { Kind = DataKind.Text, Text = text, Children = [] };

    public DataNode Without(params string[] names) => this with { Children = [.. Children.Where(child => !names.Contains(child.Name))] };

    public ContentException Error(string cause) => new(File, Line, cause);
}
