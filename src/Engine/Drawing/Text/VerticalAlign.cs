/*
 * Three choices of vertical placement; Top is the default value.
 */
namespace Toybox;

public enum VerticalAlign { Top, Middle, Bottom }
