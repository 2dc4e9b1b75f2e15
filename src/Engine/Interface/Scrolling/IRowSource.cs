namespace Brimvale.Engine.Interface;

/// <summary>What a <see cref="RecycledList"/> shows.</summary>
public interface IRowSource
{
    int Count { get; }

    /// <summary>Makes a cell, whose root is a box, under <paramref name="parent"/>. It is reused for other rows of its kind.</summary>
    SceneObject Create(int kind, SceneObject parent);

    /// <summary>Shows row <paramref name="index"/> in a cell that may have shown another before.</summary>
    void Bind(SceneObject cell, int index);

    /// <summary>Rows that look different, such as headings, have different kinds.</summary>
    int KindOf(int index) => 0;

    /// <summary>The row's length in the direction of scrolling; 0 for that of the list's cell.</summary>
    float LengthOf(int index) => 0;
}
