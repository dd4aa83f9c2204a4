/*
 * Registers seven pieces of scenery as SVG fragments, each under the name by which a layer can ask
 * for it. All are drawn for a box of 32 and stand on its lower edge, at or just above y 32, so
 * that they meet the ground at the same height. Their gradients put the light stop to the right
 * and the dark one to the left, and new pieces should follow that to match.
 */
namespace Mislaid.ArtPacker;

/// <summary>What stands about in Mislay and has no icon. Scenery takes no outline.</summary>
static class PropParts
{
    /// <summary>
    /// Within a fragment, later shapes cover earlier ones, so the order of the elements is the
    /// depth. Each gradient has an id of its own, even across the fragments.
    /// </summary>
    public static void Register(Drawings drawings)
    {
        drawings.Define("signpost", """
        <defs><linearGradient id="sp" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE2B8"/><stop offset="1" stop-color="#B9774C"/></linearGradient></defs>
        <path d="M14 3 L17 2.6 L18.6 32 H15 Z" fill="#9A6246"/><path d="M2 7.4 L25 4.4 L30.6 8 L26 12.8 L2.8 15.4 Z" fill="url(#sp)"/>
        <g stroke="#7A4A3C" stroke-width="1.5" stroke-linecap="round"><path d="M6 11.4 L10.6 10.9 M13 10.6 L15.6 10.3 M18 10 L23.6 9.4"/></g>
        """);
        // The post starts at 14, behind the case that reaches down to 18, so no gap shows. The
        // face has radius 7.2 on a case of 9, which leaves a rim of 1.8.
        drawings.Define("station-clock", """
        <defs><radialGradient id="cl" cx=".65" cy=".3" r=".9"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#E6CFA8"/></radialGradient><linearGradient id="cp" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#8A7AA8"/><stop offset="1" stop-color="#43335C"/></linearGradient></defs>
        <rect x="14.6" y="14" width="2.8" height="17" fill="url(#cp)"/><rect x="11" y="29.6" width="10" height="2.4" rx="1" fill="url(#cp)"/><circle cx="16" cy="9" r="9" fill="url(#cp)"/><circle cx="16" cy="9" r="7.2" fill="url(#cl)"/>
        <g stroke="#43335C" stroke-width="1.1" stroke-linecap="round"><path d="M16 3.2 V4.6 M16 13.4 V14.8 M10.2 9 H11.6 M20.4 9 H21.8"/></g><circle cx="16" cy="9" r=".9" fill="#43335C"/>
        """);
        drawings.Define("thermos", """
        <defs><linearGradient id="th" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#FF9A88"/><stop offset=".5" stop-color="#E0503C"/><stop offset="1" stop-color="#9A2C40"/></linearGradient><linearGradient id="ts" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#9FA8C4"/></linearGradient></defs>
        <path d="M11 2 H21 L21.6 8 H10.4 Z" fill="url(#ts)"/><rect x="9.4" y="8" width="13.2" height="24" rx="1.6" fill="url(#th)"/><rect x="9.4" y="12" width="13.2" height="2.4" fill="#FFF3D9"/><rect x="9.4" y="26" width="13.2" height="2.4" fill="#FFF3D9"/><path d="M13 8 V32 M19 8 V32" stroke="#FFF3D9" stroke-width="1" opacity=".5"/>
        """);
        // The coins are 4.6 high but only 4.4 apart, so each overlaps the one below by .2. The
        // ellipse brings its own fill but takes the stroke from the group, and is centred on the
        // top coin at 17.2.
        drawings.Define("coin-stack", """
        <defs><linearGradient id="cs" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#FFF0A0"/><stop offset=".45" stop-color="#FFB91F"/><stop offset="1" stop-color="#B4601A"/></linearGradient></defs>
        <g fill="url(#cs)" stroke="#B4601A" stroke-width=".5"><rect x="8.6" y="27" width="16" height="4.6" rx="2"/><rect x="7.6" y="22.6" width="16" height="4.6" rx="2"/><rect x="8.8" y="18.2" width="16" height="4.6" rx="2"/><rect x="8" y="13.8" width="16" height="4.6" rx="2"/><rect x="9.2" y="9.4" width="16" height="4.6" rx="2"/><ellipse cx="17.2" cy="9.6" rx="8" ry="2.4" fill="#FFE36B"/></g>
        """);
        // The can ends at y 20, just where the pot's rim begins. The handle comes before the can,
        // so its ends disappear behind the body.
        drawings.Define("watering-can", """
        <defs><linearGradient id="wc" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#BFE6F2"/><stop offset="1" stop-color="#3F7FA0"/></linearGradient><linearGradient id="wp" x1="1" y1="0" x2="0" y2="0"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#B9AFC8"/></linearGradient></defs>
        <rect x="7" y="20" width="18" height="3" fill="url(#wp)"/><rect x="9" y="23" width="14" height="9" fill="url(#wp)"/><path d="M20 8 C27 4 29 14 22 17" fill="none" stroke="url(#wc)" stroke-width="2"/><path d="M12 8 H22 L23 20 H11 Z M12 17 L4.6 9.4 L3 11 L1.6 6.4 L6.6 6.4 L6 8 L12 12 Z" fill="url(#wc)"/>
        """);
        // The bread runs down to 15 while the case begins at 13.4 and is drawn over it, so the
        // slice seems to stick in the slot.
        drawings.Define("toaster", """
        <defs><linearGradient id="to" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE9D0"/><stop offset=".5" stop-color="#C98C8C"/><stop offset="1" stop-color="#5E3A48"/></linearGradient></defs>
        <path d="M9 15 V8 Q9 5 12 5 H20 Q23 5 23 8 V15 Z" fill="#5A2E22"/><path d="M10.6 15 V9 Q10.6 6.8 12.4 6.8 H19.6 Q21.4 6.8 21.4 9 V15 Z" fill="#8A4A2C"/><path d="M3 31 V18 Q3 13.4 8 13.4 H24 Q29 13.4 29 18 V31 Z" fill="url(#to)"/><rect x="5" y="30" width="22" height="2" fill="#3A2230"/><rect x="26" y="18" width="4.6" height="2.6" rx="1" fill="#3A2230"/><circle cx="9" cy="24" r="2" fill="#FF8A3C"/>
        """);
        // The hook is an open line, and without fill="none" SVG would fill it black. Its round end
        // reaches 21 and the ball starts at 21.2, so the two stay apart, as in a question mark.
        drawings.Define("question-lamp", """
        <defs><linearGradient id="ql" x1="1" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFFBD8"/><stop offset="1" stop-color="#FFC45A"/></linearGradient></defs>
        <path d="M9.6 8.4 C9.6 -1 23 -1 23 7.4 C23 13 16.4 12.6 16.4 19" fill="none" stroke="url(#ql)" stroke-width="4" stroke-linecap="round"/><rect x="15" y="21.6" width="2.8" height="10.4" rx="1.2" fill="#5A3A7A"/><circle cx="16.4" cy="23.6" r="2.4" fill="url(#ql)"/>
        """);
    }
}
