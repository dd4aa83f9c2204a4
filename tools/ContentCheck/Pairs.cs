/*
 * Takes ids and amounts out of cells for the rules, in the text form as well as the number form.
 */
namespace Mislaid.ContentCheck;

/// <summary>Reads cells that hold ids with their amounts: "103|20;114|1" or [103, 20, 114, 1].</summary>
static class Pairs
{
    /// <summary>
    /// An empty cell gives one empty id, not none.
    /// </summary>
    public static IEnumerable<string> Ids(string cell) => cell.Split(';').Select(pair => pair.Split('|')[0]);
    public static IEnumerable<int> Ids(int[] cell) => cell.Where((_, index) => index % 2 == 0);
    public static IEnumerable<int> Ids(float[] cell) => cell.Where((_, index) => index % 2 == 0).Select(id => (int)id);

    /// <summary>
    /// Repeated ids add up: for 103, [103, 20, 103, 5] gives 25. A last id without an amount counts
    /// as 0.
    /// </summary>
    public static int AmountOf(int id, int[] cell) => cell.Chunk(2).Where(pair => pair[0] == id).Sum(pair => pair.ElementAtOrDefault(1));
}
