/*
 * Names the pools a LayoutType can belong to, with explicit numbers that stay the same if the
 * members are reordered.
 */
namespace Game;

public enum LayoutPool
{
    pool1 = 0,
    pool2 = 1,
    pool3 = 2,
}
